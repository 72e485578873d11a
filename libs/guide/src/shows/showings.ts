import type { TipboardEvent, TipboardSchedule } from '../records/TipboardEvent'

type Showing = { schedule: TipboardSchedule; startsAt: number }

/** To read a date costs more than all the rest of a filter: it is done once for each event. */
const known = new WeakMap<TipboardEvent, Showing[]>()

/** Of one event, the earliest first, without those whose time cannot be read. */
export function showingsOf(event: TipboardEvent): Showing[] {
  const before = known.get(event)
  if (before) return before
  const showings = (event.schedules ?? [])
    .map((schedule) => ({ schedule, startsAt: Date.parse(schedule.start) }))
    .filter(({ startsAt }) => !Number.isNaN(startsAt))
    .sort((a, b) => a.startsAt - b.startsAt)
  known.set(event, showings)
  return showings
}

/** The day of `now` by the clock of the phone: from its first moment up to the first of the next one. */
export function dayOf(now: Date): { start: number; end: number } {
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()]
  return { start: new Date(year, month, day).getTime(), end: new Date(year, month, day + 1).getTime() }
}
