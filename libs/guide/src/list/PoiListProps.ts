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
  /** The host's fonts. Each of the nine styles has the font family for its weight, such as "Sora-Bold". */
  textStyles?: Partial<PoiTextStyles>

  /** When `pois` were loaded, in ms since 1970. Only guests in the venue see this time. */
  lastUpdated?: number | null
  /** Height of what covers the bottom of the list, such as a floating bar, in points. */
  bottomInset?: number
  /** Another screen covers the list. Browsers then give the list no size, so it is paused: otherwise it would lose its scroll position. */
  isCovered?: boolean
  /** The guest is on another screen: open sheets close, because phones would show them over that screen. */
  isAway?: boolean

  /** the band above the title; `overlay` is a translucent colour over its image */
  hero?: { imageUrl?: string; overlay?: string }
  hideHero?: boolean
  /** takes precedence over all other titles */
  headerTitle?: string
  /** language of the venue's title */
  language?: string
  venueMode?: PoiVenueMode
  userLocation?: { lat: number; lon: number }
  venueId?: string
  modules?: TipboardModules

  /** replaces the categories in `config`, unless it is empty */
  categoryIdsOverride?: string[]
  /** `onPoiPress` is called once with this place, as soon as it has loaded, and again only after this id has changed. */
  initialPoiId?: string
  initialCategoryId?: string
  initialFilters?: InitialFilters
  /** Read only when the list mounts: later values change nothing. */
  initialSortOrder?: PoiSortKey | (string & {})

  onPoiPress?: (poi: TipboardPoi) => void
  onBackPress?: () => void
  // called by the menu, or by the chips of categories that open a module (see `launchFromCategory`)
  onOpenVenueMap?: () => void
  onOpenEventsList?: () => void
  onOpenActivities?: () => void
  onOpenWebcams?: () => void
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}
