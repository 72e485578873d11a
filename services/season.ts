import { Hono } from 'hono'
import { html } from 'hono/html'
import { dayIn, timeIn } from './clock'
import { cindora } from './data/parks/cindora'
import { marivel } from './data/parks/marivel'
import { page } from './page'

const events: Record<string, { name: string; timeZone: string; isOpen: boolean }> = {
  ZANO_CR_SD: { name: 'Shadrel', timeZone: cindora.timeZone, isOpen: true },
  ZANO_MV_WL: { name: 'Whimsel', timeZone: marivel.timeZone, isOpen: false },
}

/** In days from now. One that is closed opens in two months. */
export function daysOfSeason(venueId: string): [first: number, last: number] {
  return events[venueId]?.isOpen ? [-1, 28] : [60, 90]
}

/** An event is open from its first day to its last, by its own wall clock. */
export function seasonOf(venueId: string) {
  const timeZone = events[venueId]?.timeZone ?? 'UTC'
  const [firstDay, lastDay] = daysOfSeason(venueId)
  return { start_date: `${dayIn(timeZone, firstDay)}T00:00:00`, end_date: `${dayIn(timeZone, lastDay)}T23:59:59` }
}

/** The moment from which on there is something on: now, or with the first day of an event that is closed. */
export function programmeBegins(venueId: string): number {
  const { timeZone, isOpen } = events[venueId] ?? { isOpen: true }
  if (isOpen || !timeZone) return Date.now()
  const [firstDay] = daysOfSeason(venueId)
  return Date.parse(timeIn(timeZone, dayIn(timeZone, firstDay), '00:00'))
}

/** Tests send the same form: `open` or `close`, with the event's id. */
export const seasonPage = new Hono()
  .get('/season', (c) => {
    const choices = Object.entries(events).map(
      ([venueId, { name, isOpen }]) =>
        html`<form method="post">
          <button name="${isOpen ? 'close' : 'open'}" value="${venueId}">
            ${isOpen ? 'Close' : 'Open'} ${name}<small>${isOpen ? 'Open for four more weeks' : 'Opens in two months'}</small>
          </button>
        </form>`,
    )
    return c.html(page('Open and close events', html`<p>Phones learn of it with their next start.</p>${choices}`))
  })
  .post('/season', async (c) => {
    const { open, close } = await c.req.parseBody()
    const event = events[String(open ?? close)]
    if (!event) return c.text('Unknown event', 400)
    event.isOpen = open !== undefined
    return c.redirect('/season', 303)
  })
