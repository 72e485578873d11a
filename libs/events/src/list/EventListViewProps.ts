import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import type { EventCategory, EventWithSchedules } from '../EventWithSchedules'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import type { TimeZoneMode } from '../times/wallClock'
import type { EventListFilters } from './eventFilters'
import type { EventListLabels } from './eventListLabels'
import type { EventPlaces } from './eventPlaces'
import type { EventSortKey } from './eventSort'

export type EventListViewProps = EventPlaces & {
  events: EventWithSchedules[]
  /** in the order in which they are shown */
  categories: EventCategory[]
  filters: EventListFilters
  onFiltersChange: (filters: EventListFilters) => void
  /** in place of those of the filters, whatever the guest picks */
  categoryIdsOverride?: string[]
  sort?: EventSortKey
  /** without it the guest cannot sort */
  onSortChange?: (sort: EventSortKey) => void
  onEventPress: (event: EventWithSchedules) => void
  /** presented above the list */
  heroEvents?: EventWithSchedules[]
  featuredEvent?: EventWithSchedules
  heroImage?: string
  /** is opened by itself, once, as soon as it is there */
  initialEventId?: string
  colours: EventColours
  textStyles?: EventTextStyles
  labels?: Partial<EventListLabels>
  timeZoneMode?: TimeZoneMode
  /** an empty text: the host names the page */
  pageHeroTitle?: string
  layout?: 'flat' | 'sections'
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
  /** what lies over the foot of the list, in points */
  bottomInset?: number
}
