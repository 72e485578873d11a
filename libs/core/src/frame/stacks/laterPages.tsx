import { lateComponents } from '@core/brand/lateComponent'
import { laterWebcams } from '@core/info/webcams/laterWebcams'
import { Waiting } from './Waiting'

const events = lateComponents(() => import('@core/events/eventPages'))

/** What several stacks show of a capability, in a file of its own. */
export const laterPages = {
  EventList: events('EventListScreen', <Waiting />),
  EventDetail: events('EventDetailScreen', <Waiting />),
  Webcams: laterWebcams('WebcamsNativeScreen', <Waiting />),
}
