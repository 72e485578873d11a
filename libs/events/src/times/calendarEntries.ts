import type { EventSchedule, EventWithSchedules } from '../EventWithSchedules'
import type { EventColours } from '../look/eventColours'
import { localDayKeys, parseLocalDayFromIso } from './localDays'

/** For hosts with a calendar view of their own. */
export type EventCalendarEntry = {
  id: string
  title: string
  /** a timestamp in venue time, or only a date ("2026-07-04") */
  start: string
  end?: string
  allDay: boolean
  backgroundColor: string
  borderColor: string
  textColor: string
  extendedProps: { event: EventWithSchedules }
}

// defaults for the calendar view of such a host
export const DEFAULT_DAYS_AHEAD = 90
/** Sunday */
export const DEFAULT_FIRST_DAY_OF_WEEK = 0
export const DEFAULT_START_HOUR = 6
export const DEFAULT_END_HOUR = 23

type CategoryColours = { [categoryId: string]: string }
type Palette = Pick<EventColours, 'primary' | 'canvas'>

function lookOf(event: EventWithSchedules, { primary, canvas }: Palette, categoryColours: CategoryColours) {
  const colour = categoryColours[event.displayCategories?.[0]?.id ?? ''] ?? primary
  return { title: event.title || 'Event', backgroundColor: colour, borderColor: colour, textColor: canvas, extendedProps: { event } }
}

/** An entry for each showing. */
export const expandSchedulesToCalendarEvents = (
  events: EventWithSchedules[],
  palette: Palette,
  categoryColours: CategoryColours = {},
): EventCalendarEntry[] =>
  events.flatMap((event) =>
    (event.schedules ?? []).flatMap(({ start, end, isFullDay = false }, index) =>
      start ? { id: `${event.id}__${index}`, start, end: end || start, allDay: isFullDay, ...lookOf(event, palette, categoryColours) } : [],
    ),
  )

/** For each event, an entry for each day on which a showing starts or lasts all day. */
export const expandEventsToDayChips = (
  events: EventWithSchedules[],
  palette: Palette,
  categoryColours: CategoryColours = {},
  now = new Date(),
): EventCalendarEntry[] =>
  events.flatMap((event) =>
    [...new Set((event.schedules ?? []).flatMap((schedule) => writtenDays(schedule, now)))].map((day) => ({
      id: `${event.id}__day__${day}`,
      start: day,
      allDay: true,
      ...lookOf(event, palette, categoryColours),
    })),
  )

/** The days of a showing in venue time: one, or several if it lasts all day. An end at midnight does not add another day. */
function writtenDays({ start, end, isFullDay }: EventSchedule, now: Date): string[] {
  const first = parseLocalDayFromIso(start)
  if (!first) return []
  const last = (isFullDay && parseLocalDayFromIso(end || start)) || first
  const days = localDayKeys(first, last, now)
  return days.length > 1 && end?.includes('T00:00') ? days.slice(0, -1) : days
}
