/** A day of the venue's own calendar, such as "2026-07-04". */
export function dayIn(timeZone: string, daysFromNow: number, now = Date.now()) {
  const today = new Intl.DateTimeFormat('sv-SE', { timeZone }).format(now)
  const day = new Date(today)
  day.setUTCDate(day.getUTCDate() + daysFromNow)
  return day.toISOString().slice(0, 10)
}
