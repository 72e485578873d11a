import { getTranslation } from '@core/brand/defaultLocales'
import { timeOfDay } from '@core/state/time/timeOfDay'
import { monthNames } from '@events/times/englishNames'
import { isSameLocalDay } from '@events/times/localDays'

/**
 * Formats a start time in the phone's time zone: "Today, 7:30 pm" or "4 July 2026, 7:30 pm". Components must pass `now`: otherwise React
 * Compiler caches the label.
 */
export function formatStartDate(text: string | undefined, now = new Date()): string {
  const start = new Date(text ?? '')
  if (Number.isNaN(start.getTime())) return ''
  const day = isSameLocalDay(start, now)
    ? getTranslation('Today')
    : `${start.getDate()} ${monthNames[start.getMonth()]} ${start.getFullYear()}`
  return `${day}, ${timeOfDay(start).toLowerCase()}`
}
