import { Hono } from 'hono'
import { guest } from './guest'

/** The app keeps the list and does not look into it. */
export const products = new Hono().get('/rest/commerce/:venueId/products/all', guest, (c) =>
  c.json([
    { id: 'day-adult', name: 'Day ticket' },
    { id: 'pass-adult', name: 'Season pass' },
  ]),
)
