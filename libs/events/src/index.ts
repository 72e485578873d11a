// The public entry point, for other hosts. The app imports single files, so that it loads only what it shows.

export { getDistanceInMetres as haversineDistanceMetres } from '@device/distance'
export { CalendarDotsIcon as CalendarIcon } from 'phosphor-react-native/src/icons/CalendarDots'
export { attributeValueLabel } from './attributeValueLabel'
export { buildIcsForEvent } from './calendar/buildIcsForEvent'
export { downloadIcsForEvent } from './calendar/downloadIcsForEvent'
export { buildGoogleCalendarUrl, buildOutlookComUrl } from './calendar/webCalendars'
export { EventCmp } from './detail/EventCmp'
export { EventDetailModal } from './dialog/EventDetailModal'
export type { EventCategory, EventSchedule, EventWithSchedules } from './EventWithSchedules'
export {
  firstEventAttribute,
  firstEventAttributeLabel,
  formatDurationMinutes,
  getEventDurationMinutes,
  renderableAttributes,
  shouldShowArriveEarly,
} from './eventFacts'
export { buildBannerImageUrl, buildEventImageUrl, MAIN_IMAGE_TYPE, resolveMainImage } from './eventImages'
export { getLocalizedText } from './getLocalizedText'
export { EventListView } from './list/EventListView'
export { getEventLocation } from './list/eventDistance'
export { applyEventFilters, deriveUsedCategories } from './list/eventFilters'
export { DEFAULT_EVENT_LIST_LABELS, resolveEventListLabels } from './list/eventListLabels'
export { filterEventsBySearch, matchesEventSearch } from './list/eventSearch'
export { applyEventSort, earliestStartMs } from './list/eventSort'
export { PageHeroBand } from './list/PageHeroBand'
export { ensureHash, isHex, validateColor } from './look/colourText'
export { buildEventColours, DEFAULT_EVENT_COLOURS, LIVE_DOT_COLOR, PLAN_ADDED_GREEN } from './look/eventColours'
export { buildEventTextStyles, DEFAULT_EVENT_TEXT_STYLES } from './look/eventTextStyles'
export {
  type EventPlanCallbacks,
  eventIdFromPlanItemId,
  PLAN_SCHEDULE_KEY_SEPARATOR,
  scheduleStartFromPlanItemId,
} from './planItem'
export { buildTimeZoneContext } from './times/buildTimeZoneContext'
export {
  DEFAULT_DAYS_AHEAD,
  DEFAULT_END_HOUR,
  DEFAULT_FIRST_DAY_OF_WEEK,
  DEFAULT_START_HOUR,
  expandEventsToDayChips,
  expandSchedulesToCalendarEvents,
} from './times/calendarEntries'
export { LIVE_TICK_MS, subscribeToNow, useNow } from './times/now'
export { endsAtLabel, LIVE_LABEL_PREFIX, nativeDateLabel, nativeTimeLabel, nextScheduleLabel } from './times/scheduleLabels'
export { DEFAULT_TIME_ZONE_MODE } from './times/wallClock'
