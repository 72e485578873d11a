import type { EventWithSchedules } from '../EventWithSchedules'
import { showingSpan } from '../times/showingSpan'

/** `location` is free text. Only iCalendar files contain the `url`. */
export type CalendarOptions = { location?: string; url?: string }

export type CalendarEvent = Pick<EventWithSchedules, 'id' | 'schedules'> & Partial<Pick<EventWithSchedules, 'title' | 'description'>>

export type Showing = { start: Date; end: Date; isFullDay: boolean }

/** An invalid end is replaced by the start. */
export function readShowing(schedule: NonNullable<EventWithSchedules['schedules']>[number]): Showing | undefined {
  const span = showingSpan(schedule)
  if (!span) return undefined
  return {
    start: new Date(span.start),
    end: new Date(Number.isNaN(span.end) ? span.start : span.end),
    isFullDay: schedule.isFullDay ?? false,
  }
}

/** The next showing to start, or the first in the list if all have started. */
export function upcomingShowing({ schedules = [] }: CalendarEvent, now = new Date()): Showing | undefined {
  const showings = schedules.flatMap((schedule) => readShowing(schedule) ?? [])
  const upcoming = showings.filter(({ start }) => start >= now).sort((one, other) => one.start.getTime() - other.start.getTime())
  return upcoming[0] ?? showings[0]
}
