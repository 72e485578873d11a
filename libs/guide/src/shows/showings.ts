import type { TipboardEvent, TipboardSchedule } from '../records/TipboardEvent'

type Showing = { schedule: TipboardSchedule; startsAt: number }

/** Parsing dates is the slowest part of filtering, so it is done once per event. */
const showingsByEvent = new WeakMap<TipboardEvent, Showing[]>()

/** The showings of an event, sorted by start, without those that have an invalid start. */
export function showingsOf(event: TipboardEvent): Showing[] {
  const cached = showingsByEvent.get(event)
  if (cached) return cached
  const showings = (event.schedules ?? [])
    .map((schedule) => ({ schedule, startsAt: Date.parse(schedule.start) }))
    .filter(({ startsAt }) => !Number.isNaN(startsAt))
    .sort((a, b) => a.startsAt - b.startsAt)
  showingsByEvent.set(event, showings)
  return showings
}

/** The start of the day of `now` and the start of the next day, in the phone's time zone. */
export function dayOf(now: Date): { start: number; end: number } {
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()]
  return { start: new Date(year, month, day).getTime(), end: new Date(year, month, day + 1).getTime() }
}
