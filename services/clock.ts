const formatters = new Map<string, Intl.DateTimeFormat>()

function createFormatter(timeZone: string) {
  const [numeric, twoDigits] = ['numeric', '2-digit'] as const
  const day = { year: numeric, month: twoDigits, day: twoDigits }
  const time = { hour: twoDigits, minute: twoDigits, second: twoDigits, timeZoneName: 'longOffset' } as const
  const formatter = new Intl.DateTimeFormat('sv-SE', { timeZone, ...day, ...time })
  formatters.set(timeZone, formatter)
  return formatter
}

/** Formats a moment as local time with its offset: "2026-07-04T19:30:00-06:00". */
export function localTimeIn(timeZone: string, moment = Date.now()) {
  const [day, time, offset] = (formatters.get(timeZone) ?? createFormatter(timeZone)).format(moment).split(' ')
  return `${day}T${time}${offset?.replace('GMT', '').replace('−', '-')}`
}

/** Today's date in a time zone, or that of another day: "2026-07-04". */
export function dayIn(timeZone: string, daysFromNow: number, now = Date.now()) {
  const day = new Date(localTimeIn(timeZone, now).slice(0, 10))
  day.setUTCDate(day.getUTCDate() + daysFromNow)
  return day.toISOString().slice(0, 10)
}

const offsetIn = (timeZone: string, moment: number) => localTimeIn(timeZone, moment).slice('2026-07-04T19:30:00'.length)

/** Adds the offset to a local time: "19:30" on a day becomes "2026-07-04T19:30:00-06:00". */
export function timeIn(timeZone: string, day: string, localTime: string) {
  const time = `${day}T${localTime}:00`
  // this offset is that of a moment some hours away, so it can be wrong on days when daylight saving time begins or ends
  const estimate = Date.parse(time + offsetIn(timeZone, Date.parse(`${time}Z`)))
  return time + offsetIn(timeZone, estimate)
}
