import { dayIn, timeIn } from '../clock'
import { cindora } from './parks/cindora'
import { marivel } from './parks/marivel'

/** `/season` opens and closes them. */
export const seasonalEvents: Record<string, { name: string; timeZone: string; isOpen: boolean }> = {
  ZANO_CR_SD: { name: 'Shadrel', timeZone: cindora.timeZone, isOpen: true },
  ZANO_MV_WL: { name: 'Whimsel', timeZone: marivel.timeZone, isOpen: false },
}

/** In days from now. One that is closed opens in two months. */
export function daysOfSeason(venueId: string): [first: number, last: number] {
  return seasonalEvents[venueId]?.isOpen ? [-1, 28] : [60, 90]
}

/** An event is open from its first day to its last, by its own wall clock. */
export function seasonOf(venueId: string) {
  const timeZone = seasonalEvents[venueId]?.timeZone ?? 'UTC'
  const [firstDay, lastDay] = daysOfSeason(venueId)
  return { start_date: `${dayIn(timeZone, firstDay)}T00:00:00`, end_date: `${dayIn(timeZone, lastDay)}T23:59:59` }
}

/** The moment from which on there is something on: now, or with the first day of an event that is closed. */
export function programmeBegins(venueId: string): number {
  const event = seasonalEvents[venueId]
  if (!event || event.isOpen) return Date.now()
  const [firstDay] = daysOfSeason(venueId)
  return Date.parse(timeIn(event.timeZone, dayIn(event.timeZone, firstDay), '00:00'))
}
