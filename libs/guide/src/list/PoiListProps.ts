import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import type { InitialFilters } from '../filters/buildInitialFilterState'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import type { PoiSortKey } from '../order/sortPois'
import type { PoiVenueMode, TipboardConfig } from '../records/TipboardConfig'
import type { TipboardEvent } from '../records/TipboardEvent'
import type { TipboardModules } from '../records/TipboardModules'
import type { TipboardPoi } from '../records/TipboardPoi'

export type PoiListProps = {
  pois: TipboardPoi[]
  events?: TipboardEvent[]
  config: TipboardConfig
  colours: PoiColours
  /** The host's font: each of the nine styles names the font family of its own cut, such as "Sora-Bold". */
  textStyles?: Partial<PoiTextStyles>

  /** When `pois` were loaded, in ms. Without it the list does not say how old its waits are. */
  lastUpdated?: number | null
  /** The room that something over the lower edge of the list takes, such as a floating bar. In points. */
  bottomInset?: number
  /** Another screen lies over the list. In a browser it then has no size, and would forget its place. */
  isCovered?: boolean
  /** The guest is on another screen: what lies over the list closes. A phone would show it there, too. */
  isAway?: boolean

  hero?: { imageUrl?: string; overlay?: string }
  hideHero?: boolean
  /** wins over every other title */
  headerTitle?: string
  /** of the venue's own title */
  language?: string
  venueMode?: PoiVenueMode
  userLocation?: { lat: number; lon: number }
  venueId?: string
  modules?: TipboardModules

  /** replace those of `config` unless they are empty */
  categoryIdsOverride?: string[]
  /** `onPoiPress` is called with this place once the list has it, and again only for another id. */
  initialPoiId?: string
  initialCategoryId?: string
  initialFilters?: InitialFilters
  initialSortOrder?: PoiSortKey | (string & {})

  onPoiPress?: (poi: TipboardPoi) => void
  onBackPress?: () => void
  onOpenVenueMap?: () => void
  onOpenEventsList?: () => void
  onOpenActivities?: () => void
  onOpenWebcams?: () => void
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}
