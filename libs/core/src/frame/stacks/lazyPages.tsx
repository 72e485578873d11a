import { lazyComponents } from '@core/brand/lazyComponent'
import { lazyWebcams } from '@core/info/webcams/lazyWebcams'
import { ScreenLoading } from './ScreenLoading'

const events = lazyComponents(() => import('@core/events/eventsChunk'))

/** What several stacks show of a capability, in a file of its own. */
export const lazyPages = {
  EventList: events('EventListScreen', <ScreenLoading />),
  EventDetail: events('EventDetailScreen', <ScreenLoading />),
  Webcams: lazyWebcams('WebcamsNativeScreen', <ScreenLoading />),
}
