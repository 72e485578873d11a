/** In ms; a day on which the clocks change counts the same. */
export const DAY = 86_400_000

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

/** The day with which a text begins. */
export function parseLocalDayFromIso(text = ''): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text) ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : undefined
}
