import type { ReactNode } from 'react'
import type { EventCategory, EventWithSchedules } from '../EventWithSchedules'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import type { EventPlanCallbacks } from '../planItem'
import type { TimeZoneMode } from '../times/wallClock'
import type { CallToAction } from './EventCTA'

export type EventCmpProps = {
  event: EventWithSchedules
  colours?: EventColours
  textStyles?: EventTextStyles
  /** for a host that shows the title itself */
  hideTitle?: boolean
  /** true by default */
  showDirectionsButton?: boolean
  /** the host's own buttons on the image; they replace all others */
  headerActions?: ReactNode
  categoryColors?: { [categoryId: string]: string }
  /** labels for categories that the event only has by id */
  categories?: EventCategory[]
  /** without it, there is no calendar button */
  onAddToCalendar?: (event: EventWithSchedules) => void
  /** the walking route is only offered inside the venue */
  isInVenue?: boolean
  /** has no effect here: `onAddToCalendar` creates the calendar entry */
  venueName?: string
  /** without it, the event's `callToAction` button does nothing */
  ctaPressCallback?: (cta: CallToAction) => void
  onLocatePress?: (event: EventWithSchedules, poiId: string) => void
  onWalkingRoutePress?: (event: EventWithSchedules, poiId: string) => void
  timeZoneMode?: TimeZoneMode
  plan?: EventPlanCallbacks
  /** height of a tinted band above the images */
  imageTopInset?: number
  /**
   * space above the title in the bar that appears on scrolling, for example for the status bar if the page starts at the top of the screen;
   * defaults to `imageTopInset`
   */
  topInset?: number
}

/** With the default colours and text styles applied. */
export type EventPageProps = EventCmpProps & { colours: EventColours; textStyles: EventTextStyles }
