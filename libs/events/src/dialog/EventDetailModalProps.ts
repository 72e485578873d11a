import type { CallToAction } from '../detail/EventCTA'
import type { EventCategory, EventWithSchedules } from '../EventWithSchedules'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import type { TimeZoneMode } from '../times/wallClock'

export type EventDetailModalProps = {
  /** without it there is no dialog */
  event?: EventWithSchedules
  colours?: EventColours
  textStyles?: EventTextStyles
  onClose: () => void
  /** without it a link opens outside */
  onCtaPress?: (event: EventWithSchedules, callToAction: CallToAction) => void
  onLocatePress?: (event: EventWithSchedules, poiId: string) => void
  onAddToCalendar?: (event: EventWithSchedules) => void
  /** for calendars */
  venueName?: string
  categoryColors?: { [categoryId: string]: string }
  categories?: EventCategory[]
  timeZoneMode?: TimeZoneMode
  /** only what is on that day, if anything is */
  selectedDate?: Date
}

/** With its looks settled. */
export type ModalContentProps = Omit<EventDetailModalProps, 'colours'> & {
  event: EventWithSchedules
  palette: EventColours
  textStyles: EventTextStyles
}
