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
  /** for a host that names the event itself */
  hideTitle?: boolean
  showDirectionsButton?: boolean
  /** the host's own buttons on the picture, in place of all others */
  headerActions?: ReactNode
  categoryColors?: { [categoryId: string]: string }
  /** names those that the event only refers to */
  categories?: EventCategory[]
  /** brings the calendar button */
  onAddToCalendar?: (event: EventWithSchedules) => void
  /** the way on foot is offered to a guest who is there */
  isInVenue?: boolean
  /** for calendars */
  venueName?: string
  ctaPressCallback?: (cta: CallToAction) => void
  onLocatePress?: (event: EventWithSchedules, poiId: string) => void
  onWalkingRoutePress?: (event: EventWithSchedules, poiId: string) => void
  timeZoneMode?: TimeZoneMode
  plan?: EventPlanCallbacks
  /** the height of a tinted band above the pictures */
  imageTopInset?: number
  /** the height of the phone's status bar, for a page that begins at the screen's upper edge */
  topInset?: number
}

/** With its looks settled. */
export type EventPage = EventCmpProps & { colours: EventColours; textStyles: EventTextStyles }
