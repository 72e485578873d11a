import type { EventSchedule } from '../EventWithSchedules'
import { formatTimeRange } from '../times/scheduleLabels'
import { DEFAULT_TIME_ZONE_MODE, extractScheduleParts, formatDayLong, sameLocalDate, type TimeZoneMode } from '../times/wallClock'

/** "Sat, Jun 7" and "10:00 AM – 11:30 AM". Undefined if the start is invalid. */
export function showingTexts({ start, end }: EventSchedule, mode: TimeZoneMode = DEFAULT_TIME_ZONE_MODE) {
  const first = extractScheduleParts(start, mode)
  if (!first) return undefined
  const last = extractScheduleParts(end, mode) ?? first
  const days = sameLocalDate(first, last) ? [first] : [first, last]
  return { days: days.map(formatDayLong).join(' – '), times: formatTimeRange(first, last) }
}
