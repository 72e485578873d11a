import { getTranslation } from '@core/brand/defaultLocales'
import { isSameLocalDay } from '@events/times/localDays'

/** On the phone's own clock: "Today, 7:30 pm" or "4 July 2026, 7:30 pm". Pass `now`: a label that reads the clock itself stands still. */
export function formatStartDate(text: string | undefined, now = new Date()): string {
  const start = new Date(text ?? '')
  if (Number.isNaN(start.getTime())) return ''
  const time = `${start.getHours() % 12 || 12}:${String(start.getMinutes()).padStart(2, '0')} ${start.getHours() < 12 ? 'am' : 'pm'}`
  const month = start.toLocaleString('en-US', { month: 'long' })
  const day = isSameLocalDay(start, now) ? getTranslation('Today') : `${start.getDate()} ${month} ${start.getFullYear()}`
  return `${day}, ${time}`
}
