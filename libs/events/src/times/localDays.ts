const twoDigits = (value: number) => String(value).padStart(2, '0')

// all on the phone's own calendar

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

/** In ms, by the clocks of UTC, which are never changed. */
const DAY = 86_400_000
/** In days. */
const YEAR = 366

const dayNumber = (time: Date) => Date.UTC(time.getFullYear(), time.getMonth(), time.getDate()) / DAY

/**
 * The keys of all days from the first to the last. Platforms may let what has no end last until the year 9999, and a phone would be busy
 * with all its days for minutes: of what lasts for years these are the days within a year of today.
 */
export function localDayKeys(first: Date, last: Date, now: Date): string[] {
  let [from, to] = [dayNumber(first), dayNumber(last)]
  if (to - from > 2 * YEAR) [from, to] = [Math.max(from, dayNumber(now) - YEAR), Math.min(to, dayNumber(now) + YEAR)]
  return Array.from({ length: Math.max(0, to - from + 1) }, (_, day) => new Date((from + day) * DAY).toISOString().slice(0, 10))
}

/** The day with which a text begins. */
export function parseLocalDayFromIso(text = ''): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text) ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : undefined
}
