/** The time of day by the clock of the phone: "3:05 PM". */
export function formatScheduleTime(start: string, locale = 'en-US'): string {
  const time = new Date(start)
  return Number.isNaN(time.getTime()) ? '' : time.toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' })
}
