import { lateComponents } from '@core/brand/lateComponent'
import { Waiting } from './Waiting'

const events = lateComponents(() => import('@core/events/eventPages'))

/** What several stacks show of a capability, in a file of its own. */
export const laterPages = {
  EventList: events('EventListScreen', <Waiting />),
  EventDetail: events('EventDetailScreen', <Waiting />),
}
