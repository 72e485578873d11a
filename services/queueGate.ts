/*
 * Lets a tester play the staff of a ride in the browser. The first page links to one page per
 * ride, whose three forms post back to the same URL. The handler changes the state in
 * `queueGuests`, which the queue's API reads too, so a guest's app sees the effect at its next
 * request. The result travels back to the page in the query of a redirect.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import { page } from './page'
import { isStopped, queueParks, queueRides, redeemCode, skipWaiting, toggleStopped } from './queueGuests'

/**
 * Undefined if the park or the ride is unknown, and also if the ride has no virtual queue.
 */
const findRide = (parkId: string, rideId: string) => {
  const park = queueParks.find(({ id }) => id === parkId)
  return park && queueRides(park).find(({ id }) => id === rideId)
}

/** A page to act as the staff of a ride: scan codes, stop the ride, and skip waiting times. */
export const queueGate = new Hono()
  .get('/gate', (c) =>
    c.html(
      page(
        'Choose a ride',
        html`${queueParks.flatMap((park) =>
          queueRides(park).map(
            ({ id, name }) => html`<form action="/gate/${park.id}/${id}"><button>${name}<small>${park.name}</small></button></form>`,
          ),
        )}`,
      ),
    ),
  )
  .get('/gate/:park/:ride', (c) => {
    const ride = findRide(c.req.param('park'), c.req.param('ride'))
    if (!ride) return c.notFound()
    // Set by the redirect after a form was sent, and absent on the first visit. The `html` helper
    // escapes it.
    const message = c.req.query('said')
    return c.html(
      page(
        ride.name,
        html`${message && html`<p role="status"><b>${message}</b></p>`}
          <form method="post">
            <label for="code">Text of the guest's QR code</label>
            <input id="code" name="code" required autocomplete="off" />
            <button class="main">Let in</button>
          </form>
          <form method="post">
            <button name="order" value="stop">${isStopped(ride) ? 'Start the ride' : 'Stop the ride'}<small>Guests who are ready ${isStopped(ride) ? 'can ride' : 'have to wait'}</small></button>
          </form>
          <form method="post"><button name="order" value="forward">Skip waiting times<small>All reservations here change in 20 seconds</small></button></form>`,
      ),
    )
  })
  .post('/gate/:park/:ride', async (c) => {
    const ride = findRide(c.req.param('park'), c.req.param('ride'))
    if (!ride) return c.notFound()
    const { code, order } = await c.req.parseBody()

    let message = 'Done'
    if (order === 'stop') toggleStopped(ride)
    else if (order === 'forward') skipWaiting(ride)
    else {
      // A missing field becomes the text "undefined", which matches no code and is rejected like a
      // wrong one.
      const guest = redeemCode(ride, String(code))
      message = guest ? `Let in: ${guest.guestCount}` : 'Rejected: wrong code, or the guest is not ready'
    }
    // Status 303 makes the browser load the page with GET, so reloading it does not send the order
    // again, which would start a stopped ride.
    return c.redirect(`${c.req.path}?said=${encodeURIComponent(message)}`, 303)
  })
