/** A day of the venue's own calendar, such as "2026-07-04". */
export function dayIn(timeZone: string, daysFromNow: number, now = Date.now()) {
  const today = new Intl.DateTimeFormat('sv-SE', { timeZone }).format(now)
  const day = new Date(today)
  day.setUTCDate(day.getUTCDate() + daysFromNow)
  return day.toISOString().slice(0, 10)
}

/** When the clocks there show "19:30" on that day, with their offset: "2026-07-04T19:30:00-06:00". */
export function timeIn(timeZone: string, day: string, clock: string) {
  const offset = new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'longOffset' })
    .format(new Date(`${day}T${clock}:00Z`))
    .replace(/.*GMT/, '')
  return `${day}T${clock}:00${offset || 'Z'}`
}
