import { Hono } from 'hono'
import { html } from 'hono/html'
import { seasonalEvents } from './data/seasons'
import { page } from './page'

/** Tests post the same form: `open` or `close`, with the venue id of the event. */
export const seasonPage = new Hono()
  .get('/season', (c) => {
    const choices = Object.entries(seasonalEvents).map(
      ([venueId, { name, isOpen }]) =>
        html`<form method="post">
          <button name="${isOpen ? 'close' : 'open'}" value="${venueId}">
            ${isOpen ? 'Close' : 'Open'} ${name}<small>${isOpen ? 'Open for four more weeks' : 'Opens in two months'}</small>
          </button>
        </form>`,
    )
    return c.html(page('Open and close events', html`<p>The app shows changes after a restart.</p>${choices}`))
  })
  .post('/season', async (c) => {
    const { open, close } = await c.req.parseBody()
    const event = seasonalEvents[String(open ?? close)]
    if (!event) return c.text('Unknown event', 400)
    event.isOpen = open !== undefined
    return c.redirect('/season', 303)
  })
