const twoDigits = (value: number) => String(value).padStart(2, '0')

// all in the phone's time zone

export const startOfLocalDay = (time: Date): Date => new Date(time.getFullYear(), time.getMonth(), time.getDate())

export const isSameLocalDay = (one: Date, other: Date): boolean => startOfLocalDay(one).getTime() === startOfLocalDay(other).getTime()

export function addDays(time: Date, days: number): Date {
  const later = new Date(time)
  later.setDate(later.getDate() + days)
  return later
}

/** "2026-07-04" */
export const localDayKey = (time: Date): string =>
  `${String(time.getFullYear()).padStart(4, '0')}-${twoDigits(time.getMonth() + 1)}-${twoDigits(time.getDate())}`

/** The length of every day in UTC, which has no daylight saving time. */
const DAY_MS = 86_400_000
const YEAR_DAYS = 366

const dayNumber = (time: Date) => Date.UTC(time.getFullYear(), time.getMonth(), time.getDate()) / DAY_MS

/**
 * The keys of all days from the first to the last. The platform may let events without an end last until the year 9999, and a phone would
 * need minutes for all these days. So if there are more than two years between them, this returns only the days within a year of today.
 */
export function localDayKeys(first: Date, last: Date, now: Date): string[] {
  let [from, to] = [dayNumber(first), dayNumber(last)]
  if (to - from > 2 * YEAR_DAYS) [from, to] = [Math.max(from, dayNumber(now) - YEAR_DAYS), Math.min(to, dayNumber(now) + YEAR_DAYS)]
  return Array.from({ length: Math.max(0, to - from + 1) }, (_, day) => new Date((from + day) * DAY_MS).toISOString().slice(0, 10))
}

/** Parses the date at the start of an ISO timestamp. */
export function parseLocalDayFromIso(text = ''): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text) ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : undefined
}
