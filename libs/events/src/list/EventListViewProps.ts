import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import type { EventCategory, EventWithSchedules } from '../EventWithSchedules'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import type { TimeZoneMode } from '../times/wallClock'
import type { DistanceInputs } from './eventDistance'
import type { EventListFilters } from './eventFilters'
import type { EventListLabels } from './eventListLabels'
import type { EventSortKey } from './eventSort'

export type EventListViewProps = DistanceInputs & {
  events: EventWithSchedules[]
  /** in display order */
  categories: EventCategory[]
  filters: EventListFilters
  onFiltersChange: (filters: EventListFilters) => void
  /** replaces the categories in `filters`, unless it is empty */
  categoryIdsOverride?: string[]
  sort?: EventSortKey
  /** without it, guests cannot change the sort order */
  onSortChange?: (sort: EventSortKey) => void
  onEventPress: (event: EventWithSchedules) => void
  /** highlights above the list */
  heroEvents?: EventWithSchedules[]
  /** the only highlight if there are no `heroEvents` */
  featuredEvent?: EventWithSchedules
  /** background of all highlights, in place of their own images */
  heroImage?: string
  /** `onEventPress` is called with this event, once, as soon as it has loaded */
  initialEventId?: string
  colours: EventColours
  textStyles?: EventTextStyles
  labels?: Partial<EventListLabels>
  timeZoneMode?: TimeZoneMode
  /** pass an empty text if the host shows the title */
  pageHeroTitle?: string
  /** "sections" shows a row of cards per category, but a flat list while a single category is selected */
  layout?: 'flat' | 'sections'
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
  /** height of what covers the bottom of the list, in points */
  bottomInset?: number
}
