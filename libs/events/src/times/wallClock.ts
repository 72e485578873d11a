import { monthNames, weekdayNames } from './englishNames'

/** Whether times are shown in the time zone of the venue or of the phone. */
export type TimeZoneMode = 'venue' | 'device'

export const DEFAULT_TIME_ZONE_MODE: TimeZoneMode = 'venue'

/** A local date and time. Months start at 1. */
export type ScheduleParts = { year: number; month: number; day: number; hour: number; minute: number }

const partsOf = ([year = 0, month = 0, day = 0, hour = 0, minute = 0]: number[]): ScheduleParts => ({ year, month, day, hour, minute })

const onPhone = (time: Date) => partsOf([time.getFullYear(), time.getMonth() + 1, time.getDate(), time.getHours(), time.getMinutes()])

/** Timestamps are written in venue time, so for "venue" the date and time are those in the text. Undefined if it is invalid. */
export function extractScheduleParts(text: string | undefined, mode: TimeZoneMode): ScheduleParts | undefined {
  if (!text) return undefined
  if (mode === 'venue') {
    const digits = /^(\d{4})-(\d\d)-(\d\d)T(\d\d):(\d\d)/.exec(text)
    return digits ? partsOf(digits.slice(1).map(Number)) : undefined
  }
  const time = new Date(text)
  return Number.isNaN(time.getTime()) ? undefined : onPhone(time)
}

export function nowParts(now: Date, mode: TimeZoneMode, venueOffsetMinutes: number): ScheduleParts {
  if (mode === 'device') return onPhone(now)
  const venueTime = new Date(now.getTime() + venueOffsetMinutes * 60_000)
  return partsOf(venueTime.toISOString().match(/\d+/g)!.map(Number))
}

/** The UTC offset in a timestamp, in minutes; undefined if it has none. */
export function writtenOffset(text: string): number | undefined {
  if (text.endsWith('Z')) return 0
  const [, sign, hours, minutes] = /([+-])(\d\d):?(\d\d)$/.exec(text) ?? []
  if (!sign) return undefined
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes))
}

export const parseIsoOffset = (text: string): number => writtenOffset(text) ?? 0

const utcDay = ({ year, month, day }: ScheduleParts) => Date.UTC(year, month - 1, day)
const monthOf = ({ month }: ScheduleParts) => monthNames[month - 1]?.slice(0, 3)

/** "7:05 PM" */
export const formatTime = ({ hour, minute }: ScheduleParts): string =>
  `${hour % 12 || 12}:${String(minute).padStart(2, '0')} ${hour < 12 ? 'AM' : 'PM'}`

export const formatWeekday = (parts: ScheduleParts): string => weekdayNames[new Date(utcDay(parts)).getUTCDay()] ?? ''

/** "Jun 7" */
export const formatShortDate = (parts: ScheduleParts): string => `${monthOf(parts)} ${parts.day}`

/** "Sat, Jun 7" */
export const formatDayLong = (parts: ScheduleParts): string => `${formatWeekday(parts).slice(0, 3)}, ${formatShortDate(parts)}`

/** The number of days from the second date to the first. */
export const calendarDayDelta = (one: ScheduleParts, other: ScheduleParts): number => Math.round((utcDay(one) - utcDay(other)) / 86_400_000)

export const sameLocalDate = (one: ScheduleParts, other: ScheduleParts): boolean => utcDay(one) === utcDay(other)

export const sameLocalTime = (one: ScheduleParts, other: ScheduleParts): boolean => one.hour === other.hour && one.minute === other.minute
