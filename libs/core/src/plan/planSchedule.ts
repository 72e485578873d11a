import { timeOfDay } from '@core/state/time/timeOfDay'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { weekdayNames } from '@events/times/englishNames'

export const isUsableScheduleStart = (start: unknown): start is string =>
  typeof start === 'string' && start !== '' && !Number.isNaN(Date.parse(start))

/** The start of the next showing, or of the last one if all have begun. */
export function findNextUpcomingScheduleStart(event: Pick<EventWithSchedules, 'schedules'> | undefined, now = new Date()) {
  const starts = (event?.schedules ?? []).map(({ start }) => start).filter(isUsableScheduleStart)
  starts.sort((one, other) => Date.parse(one) - Date.parse(other))
  return starts.find((start) => Date.parse(start) >= now.getTime()) ?? starts.at(-1)
}

/** Formats a start for the edge of a plan card, in the phone's time zone. */
export function formatPlanScheduleRail(start: string | undefined, now: number | Date = Date.now()) {
  if (!isUsableScheduleStart(start)) return undefined
  const date = new Date(start)
  const [time = '', meridiem = ''] = timeOfDay(date).split(' ')
  const isToday = date.toDateString() === new Date(now).toDateString()
  const day = isToday ? '' : `${weekdayNames[date.getDay()]?.slice(0, 3)} ${date.getDate()}`
  return { isToday, day, time, meridiem }
}
