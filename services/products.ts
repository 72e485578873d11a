import { Hono } from 'hono'
import { requireSession } from './guest'

/** The app stores this list but does not use its content. */
export const products = new Hono().get('/rest/commerce/:venueId/products/all', requireSession, (c) =>
  c.json([
    { id: 'day-adult', name: 'Day ticket' },
    { id: 'pass-adult', name: 'Season pass' },
  ]),
)
