import { region } from '@device/region'
import type { WalletRecord } from '../walletRecord'

const formats = new Map<string, Intl.DateTimeFormat>()

/** Cached, because creating a formatter is slow and a wallet formats hundreds of dates. */
function formatterFor(timeZone: string): Intl.DateTimeFormat {
  const [language] = region().languages
  const key = `${language} ${timeZone}`
  const format = formats.get(key) ?? new Intl.DateTimeFormat(language, { timeZone, month: 'short', day: 'numeric', year: 'numeric' })
  formats.set(key, format)
  return format
}

const formatDay = (date: Date, timeZone: string) => (Number.isNaN(date.getTime()) ? undefined : formatterFor(timeZone).format(date))

/** Formats the calendar day at the beginning of a text such as "2026-07-04T23:30:00Z". Time and time zone are ignored. */
export function formatDate(text?: string | null): string | undefined {
  if (!text) return undefined
  const [, year, month, day] = text.trim().match(/^(\d{4})-(\d\d)-(\d\d)/) ?? []
  return formatDay(day ? new Date(Date.UTC(Number(year), Number(month) - 1, Number(day))) : new Date(text), 'UTC')
}

/** Formats the day of an instant in the venue's time zone. Without one, works like `formatDate`. */
export function formatInstantDate(text?: string | null, timeZone?: string): string | undefined {
  if (!text || !timeZone) return formatDate(text)
  try {
    return formatDay(new Date(text), timeZone)
  } catch {
    // this phone does not know the time zone
    return formatDate(text)
  }
}

const spanOf = ({ validity }: WalletRecord) => validity?.dateSpan ?? {}

export function formatValidity(record: WalletRecord): string | undefined {
  const start = formatDate(spanOf(record).start)
  const end = formatDate(spanOf(record).end)
  if (!start || !end) return undefined
  return record.validity?.isEvent === true || start === end ? start : `${start} - ${end}`
}

/** The last valid day, or the first if there is no end. For all records of the type `Entitlement`, not for tickets. */
export const formatMirvCardValidity = (record: WalletRecord) => formatDate(spanOf(record).end ?? spanOf(record).start)

export function formatWalletRowValidity(record: WalletRecord) {
  const value = formatDate(spanOf(record).start)
  return value ? { labelTextId: 'ValidOn', value } : undefined
}
