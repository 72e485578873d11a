/*
 * Shows the shop page of a park and handles its three kinds of forms: day passes, single rides and
 * the basket. The token in the URL leads to the same stored guest that the queue's API uses, so
 * purchases appear in the app at its next request. Passes start inactive, while single rides
 * become reservations at once. Each form posts to the URL of the page, and the handler tells them
 * apart by the fields they contain.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import { queueId } from './data/points'
import { guestIdOfToken } from './guest'
import { page } from './page'
import { queueGuest, queueParks, queueRides, reserve } from './queueGuests'

/** The app opens the page at a section or a ride: the hash of the URL is the id of that element, by default "/services/oneShots". */
const section = (id: string, title: string, content: unknown) => html`<section id="${id}"><h1>${title}</h1>${content}</section>`

/**
 * Its length is also the limit for one purchase in the POST handler.
 */
const countOptions = [1, 2, 3, 4, 5, 6].map((count) => html`<option>${count}</option>`)

/** Sells passes for a park's virtual queue, which have to be activated in the app, and single rides. There is no payment. */
export const queueShop = new Hono()
  .get('/queue-shop/:park/', async (c) => {
    const park = queueParks.find(({ id }) => id === c.req.param('park'))
    if (!park) return c.notFound()
    // The guest is identified by the token in the query instead of a header, so a plain page load
    // and the forms can carry it.
    const { passes, basket } = queueGuest(park, await guestIdOfToken(c.req.query('jwt')))
    const inactiveCount = passes.filter(({ isActive }) => !isActive).length

    const dayPasses = html`<p>Pick a time for a ride instead of standing in its line. One pass for each of you who rides.</p>
      <form method="post">
        <label for="passes">How many?</label>
        <select id="passes" name="passes">${countOptions}</select>
        <button class="main">Buy</button>
      </form>
      ${inactiveCount ? html`<p role="status"><b>Yours: ${inactiveCount} to activate.</b> Go back to the app.</p>` : ''}`
    // The id of the form uses the queue id, as a link to a ride does, whereas the button sends the
    // id of the place, which the POST handler looks up.
    const singleRides = queueRides(park).map(
      (ride) =>
        html`<form method="post" id="/rides/${queueId(ride)}">
          <button name="ride" value="${ride.id}">${ride.name}<small>Once, without a line</small></button>
        </form>`,
    )
    const rides = basket.map(({ ride, guestCount }) => html`<p>${ride.name} for ${guestCount}</p>`)
    const basketForm = basket.length
      ? html`${rides}<form method="post"><button class="main" name="basket" value="all">Pay</button></form>`
      : html`<p>It is empty.</p>`

    return c.html(
      page(
        'Rize Zurir',
        html`${section('/services/oneShots', 'Day passes', dayPasses)}${section('/rides', 'Single rides', singleRides)}${section('/checkout', 'Basket', basketForm)}`,
        park.venueId,
      ),
    )
  })
  .post('/queue-shop/:park/', async (c) => {
    const park = queueParks.find(({ id }) => id === c.req.param('park'))
    if (!park) return c.notFound()
    const guest = queueGuest(park, await guestIdOfToken(c.req.query('jwt')))
    const { passes, ride: rideId, basket } = await c.req.parseBody()

    // A missing or unreadable number counts as 0, so the other forms add no passes. A request for
    // 9 gives 6, and a negative number gives none.
    const count = Math.min(Number(passes) || 0, countOptions.length)
    for (let index = 0; index < count; index++) guest.passes.push({ id: crypto.randomUUID(), isActive: false })
    const ride = queueRides(park).find(({ id }) => id === rideId)
    // Ready immediately, without a waiting time, and held in addition to a normal reservation.
    if (ride) reserve(guest, ride, 1, { isOneShot: true })
    // `splice(0)` empties the basket while handing over its content, so sending the form twice
    // does not reserve the rides twice.
    if (basket) for (const bought of guest.basket.splice(0)) reserve(guest, bought.ride, bought.guestCount, { isOneShot: true })
    // The full URL keeps the token, without which the page would not know the guest. Status 303
    // switches to GET, so a reload does not buy again.
    return c.redirect(c.req.url, 303)
  })
