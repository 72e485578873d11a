import { twelveHourTime } from '@core/state/time/localTime'
import type { MessageData } from './messages'

const hourMs = 3_600_000

/** Returns "Expires: 2h 5m" in the last four hours before a message expires. */
export function getExpirationData({ expireTimestamp = '' }: MessageData, now = Date.now()): string | undefined {
  const left = Date.parse(expireTimestamp) - now
  if (!(left > 0 && left <= 4 * hourMs)) return undefined
  return `Expires: ${Math.floor(left / hourMs)}h ${Math.floor((left % hourMs) / 60_000)}m`
}

/**
 * In the phone's time zone: "Today, 9:05 am", "Yesterday, 11:59 pm", or "Tue Mar 03 2026, 9:05 am". A message without a publish time gets
 * the current time.
 */
export function getFormattedPublishTime({ publishTimestamp }: MessageData, now = Date.now()): string {
  const today = new Date(now)
  const published = publishTimestamp ? new Date(publishTimestamp) : today
  const yesterday = new Date(now)
  yesterday.setDate(today.getDate() - 1)

  const day = published.toDateString()
  const names = { [today.toDateString()]: 'Today', [yesterday.toDateString()]: 'Yesterday' }
  return `${names[day] ?? day}, ${twelveHourTime(published).toLowerCase()}`
}
