const twoDigits = (value: number) => String(value).padStart(2, '0')

// all on the phone's own calendar

/** Of its day, or of one so many days later. */
export const startOfLocalDay = (time: Date, daysLater = 0): Date =>
  new Date(time.getFullYear(), time.getMonth(), time.getDate() + daysLater)

export const isSameLocalDay = (one: Date, other: Date): boolean => startOfLocalDay(one).getTime() === startOfLocalDay(other).getTime()

export function addDays(time: Date, days: number): Date {
  const later = new Date(time)
  later.setDate(later.getDate() + days)
  return later
}

/** "2026-07-04" */
export const localDayKey = (time: Date): string =>
  `${String(time.getFullYear()).padStart(4, '0')}-${twoDigits(time.getMonth() + 1)}-${twoDigits(time.getDate())}`

/** The day with which a text begins. */
export function parseLocalDayFromIso(text = ''): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text) ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : undefined
}
