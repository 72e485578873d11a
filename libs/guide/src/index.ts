// The package's only public entry point. Hosts pass plain records and callbacks.

export { getLocalizedText } from '@events/getLocalizedText'
export { getCanvasStepShade } from '@widgets/getCanvasStepShade'
export { HeroBand } from './card/HeroBand'
export { PoiCard } from './card/PoiCard'
export { buildCategoryTabs } from './categories/buildCategoryTabs'
export { getCategoryById, getPrimaryCategoryLabel, poiHasAnyCategory } from './categories/categoriesOfPoi'
export { applyFilters } from './filters/applyFilters'
export { buildEventAxes } from './filters/buildEventAxes'
export { buildFilterAxes } from './filters/buildFilterAxes'
export { buildInitialFilterState } from './filters/buildInitialFilterState'
export { countActiveFilters, EVENT_AXIS_LABELS, isEventAxis } from './filters/FilterAxis'
export { FilterSheet } from './filters/FilterSheet'
export { childHeightCanRide, parseAdultRequiredValue, parseHeightValue } from './filters/riderRules'
export { getImageUrl, iconUrl, pickIcon, pickPrimaryImage, primaryImageUrl } from './images/getImageUrl'
export { prefetchCachedImages } from './images/imageCache'
export { PoiListCmp } from './list/PoiListCmp'
export type { PoiListProps } from './list/PoiListProps'
export { buildPoiColours, DEFAULT_POI_COLOURS, type PoiColours, type TipboardTheme } from './look/PoiColours'
export { DEFAULT_POI_TEXT_STYLES, type PoiTextStyles, resolvePoiTextStyles } from './look/PoiTextStyles'
export { StationIcon } from './look/StationIcon'
export { openModuleUrl } from './modules/openModuleUrl'
export { getResolvedModuleUrl, resolveModuleUrl } from './modules/resolveModuleUrl'
export { groupPois } from './order/groupPois'
export { haversineMetres } from './order/haversineMetres'
export { poiDistanceFromGuestMetres } from './order/poiDistanceFromGuestMetres'
export { DEFAULT_SORT_OPTIONS, SortSheet } from './order/SortSheet'
export { type PoiSortKey, resolveInitialSortKey, sortPois } from './order/sortPois'
export { anyPoiHasTandri, poiHasTandri, poiTandriScore } from './order/tandri'
export { PoiPopup } from './popup/PoiPopup'
export type { PoiPopupProps } from './popup/PoiPopupProps'
export { detectWebcamType, getWebcamExtension, toYoutubeEmbedUrl, WEBCAM_EXTENSION_ID, webcamThumbnailUrl } from './popup/webcam'
export type {
  FilterConfig,
  PoiVenueMode,
  TipboardConfig,
  WaitTimeColorInterval,
  WaitTimesVisibility,
} from './records/TipboardConfig'
export type { TipboardEvent, TipboardSchedule } from './records/TipboardEvent'
export type { TipboardModules } from './records/TipboardModules'
export type {
  PoiCategory,
  TipboardAttribute,
  TipboardCta,
  TipboardExtension,
  TipboardImage,
  TipboardPoi,
  TipboardTandriAction,
  TipboardTandriState,
} from './records/TipboardPoi'
export { findEventDominantCategoryId } from './shows/findEventDominantCategoryId'
export { formatScheduleTime } from './shows/formatScheduleTime'
export { getEventsForPoi, type PoiEventsForPoi } from './shows/getEventsForPoi'
export { type EventsByPoi, indexEventsByPoi } from './shows/indexEventsByPoi'
export { poiHasEventsToday, poiHasEventWithin } from './shows/poiHasEvents'
export { formatWaitLabel, type PoiStatus, resolvePoiStatus } from './status/resolvePoiStatus'
export { DEFAULT_WAIT_TIME_COLOR_INTERVALS, resolveWaitTimeColor } from './status/waitTimeColours'
