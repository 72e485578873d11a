import { lazyComponents } from '@core/brand/lazyComponent'
import { lazyWebcams } from '@core/info/webcams/lazyWebcams'
import { ScreenLoading } from './ScreenLoading'

const events = lazyComponents(() => import('@core/events/eventsChunk'))

/** Screens that several stacks show, with one chunk for each feature. */
export const lazyPages = {
  EventList: events('EventListScreen', <ScreenLoading />),
  EventDetail: events('EventDetailScreen', <ScreenLoading />),
  Webcams: lazyWebcams('WebcamsNativeScreen', <ScreenLoading />),
}
