import type { EventSchedule, EventWithSchedules } from '../EventWithSchedules'
import { showingSpan } from './showingSpan'
import {
  calendarDayDelta,
  DEFAULT_TIME_ZONE_MODE,
  extractScheduleParts,
  formatShortDate,
  formatTime,
  formatWeekday,
  nowParts,
  parseIsoOffset,
  type ScheduleParts,
  sameLocalDate,
  sameLocalTime,
  type TimeZoneMode,
} from './wallClock'

type Showings = Pick<EventWithSchedules, 'schedules'>

export const LIVE_LABEL_PREFIX = 'On now · ends '

/** The showing that is on now, or else the next one. */
function pickNextSchedule({ schedules = [] }: Showings, now: number): { schedule: EventSchedule; isLive: boolean } | undefined {
  let next: EventSchedule | undefined
  let earliest = Number.POSITIVE_INFINITY
  for (const schedule of schedules) {
    const span = showingSpan(schedule)
    if (!span) continue
    if (span.start <= now && now < span.end) return { schedule, isLive: true }
    if (span.start > now && span.start < earliest) {
      next = schedule
      earliest = span.start
    }
  }
  return next && { schedule: next, isLive: false }
}

/** The start of the showing that is on now or comes next, or of the first in the list if all are over. */
export const findStart = (event: Showings, now: Date): string | undefined =>
  (pickNextSchedule(event, now.getTime())?.schedule ?? event.schedules?.[0])?.start

/** "On now · ends 9:00 PM", "Today 7:30 PM", "Saturday 7:30 PM" or "Jun 7 · 7:30 PM". Undefined if all showings are over. */
export function nextScheduleLabel(event: Showings, now = new Date(), mode = DEFAULT_TIME_ZONE_MODE): string | undefined {
  const { schedule, isLive } = pickNextSchedule(event, now.getTime()) ?? {}
  const start = extractScheduleParts(schedule?.start, mode)
  if (!schedule?.start || !start) return undefined
  const end = extractScheduleParts(schedule.end, mode)
  if (isLive && end) return LIVE_LABEL_PREFIX + formatTime(end)

  const days = calendarDayDelta(start, nowParts(now, mode, parseIsoOffset(schedule.start)))
  return dayLabel(start, days) + formatTime(start)
}

function dayLabel(start: ScheduleParts, days: number): string {
  if (days === 0) return 'Today '
  if (days === 1) return 'Tomorrow '
  return days > 1 && days < 7 ? `${formatWeekday(start)} ` : `${formatShortDate(start)} · `
}

/** Shortens "On now · ends 9:00 PM" to "Ends at 9:00 PM" for cards, which have a live dot. Other labels stay the same. */
export const endsAtLabel = (label?: string): string | undefined =>
  label?.startsWith(LIVE_LABEL_PREFIX) ? `Ends at ${label.slice(LIVE_LABEL_PREFIX.length)}` : label

const sortValue = ({ year, month, day, hour, minute }: ScheduleParts) => Date.UTC(year, month - 1, day, hour, minute)

function sortedShowings({ schedules = [] }: Showings, mode = DEFAULT_TIME_ZONE_MODE) {
  return schedules
    .flatMap(({ start, end, isFullDay }) => {
      const parts = extractScheduleParts(start, mode)
      return parts ? [{ start: parts, end: extractScheduleParts(end, mode), isFullDay }] : []
    })
    .sort((one, other) => sortValue(one.start) - sortValue(other.start))
}

/** The dates on which the earliest and the latest showing start: "Saturday, Jun 7" or "Jun 7 – Jun 9". */
export function nativeDateLabel(event: Showings, mode?: TimeZoneMode): string | undefined {
  const showings = sortedShowings(event, mode)
  const [first, last] = [showings[0]?.start, showings.at(-1)?.start]
  if (!first || !last) return undefined
  if (sameLocalDate(first, last)) return `${formatWeekday(first)}, ${formatShortDate(first)}`
  return `${formatShortDate(first)} – ${formatShortDate(last)}`
}

/** "All day" if all showings last all day, otherwise the time of the earliest one. */
export function nativeTimeLabel(event: Showings, mode?: TimeZoneMode): string | undefined {
  const showings = sortedShowings(event, mode)
  const [first] = showings
  if (!first) return undefined
  if (showings.every(({ isFullDay }) => isFullDay)) return 'All day'
  return formatTimeRange(first.start, first.end)
}

/** "7:00 PM – 9:00 PM" */
export const formatTimeRange = (start: ScheduleParts, end?: ScheduleParts): string =>
  end && !sameLocalTime(start, end) ? `${formatTime(start)} – ${formatTime(end)}` : formatTime(start)
