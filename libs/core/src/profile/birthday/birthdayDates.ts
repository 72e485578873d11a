import { gregorianFormat } from '@events/times/gregorianFormat'

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** Uses a leap year, so that 29 February can be chosen. */
export const daysInMonth = (month: number): number => new Date(2000, month, 0).getDate()

type Choice = { value: string; label: string }

const monthFormat = gregorianFormat(undefined, { month: 'long' })

/** The labels are in the phone's language. */
export const MONTHS: Choice[] = Array.from({ length: 12 }, (_, month) => ({
  value: twoDigits(month + 1),
  label: monthFormat.format(new Date(2000, month, 1)),
}))

export const daysOf = (month: string): Choice[] =>
  Array.from({ length: daysInMonth(Number(month)) }, (_, day) => ({ value: twoDigits(day + 1), label: twoDigits(day + 1) }))
