import { Hono } from 'hono'
import { addresses } from './addresses'
import { venueRecords } from './data/venues'
import { guest } from './guest'

export const venues = new Hono().get('/api/v1/public/venues/:venueId', guest, (c) => {
  const venue = venueRecords(addresses(c)).find(({ id }) => id === c.req.param('venueId'))
  return venue ? c.json(venue) : c.notFound()
})
