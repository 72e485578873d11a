import { dayIn, timeIn } from '../clock'
import { cindora } from './parks/cindora'
import { marivel } from './parks/marivel'

/** Events that can be opened and closed at `/season`. */
export const seasonalEvents: Record<string, { name: string; timeZone: string; isOpen: boolean }> = {
  ZANO_CR_SD: { name: 'Shadrel', timeZone: cindora.timeZone, isOpen: true },
  ZANO_MV_WL: { name: 'Whimsel', timeZone: marivel.timeZone, isOpen: false },
}

/** First and last day of an event's season, in days from now. A closed event opens in two months. */
export function daysOfSeason(venueId: string): [first: number, last: number] {
  return seasonalEvents[venueId]?.isOpen ? [-1, 28] : [60, 90]
}

/** The season of an event, in its local time. */
export function seasonOf(venueId: string) {
  const timeZone = seasonalEvents[venueId]?.timeZone ?? 'UTC'
  const [firstDay, lastDay] = daysOfSeason(venueId)
  return { start_date: `${dayIn(timeZone, firstDay)}T00:00:00`, end_date: `${dayIn(timeZone, lastDay)}T23:59:59` }
}

/** Start of a venue's programme, in ms since 1970: now, or the first day of the season if the event is closed. */
export function programmeStart(venueId: string): number {
  const event = seasonalEvents[venueId]
  if (!event || event.isOpen) return Date.now()
  const [firstDay] = daysOfSeason(venueId)
  return Date.parse(timeIn(event.timeZone, dayIn(event.timeZone, firstDay), '00:00'))
}
