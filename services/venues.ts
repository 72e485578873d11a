import { Hono } from 'hono'
import { addresses } from './addresses'
import { mapsOf, mapWithId } from './data/maps'
import { venueRecords } from './data/venues'
import { guest } from './guest'

export const venues = new Hono()
  .basePath('/api/v1/public/venues/:venueId')
  .get('/', guest, (c) => {
    const venue = venueRecords(addresses(c)).find(({ id }) => id === c.req.param('venueId'))
    return venue ? c.json(venue) : c.notFound()
  })
  .get('/maps', guest, (c) => c.json(mapsOf(c.req.param('venueId') ?? '')))
  .get('/maps/:mapId', guest, (c) => {
    const map = mapWithId(c.req.param('mapId'), addresses(c))
    return map ? c.json(map) : c.notFound()
  })
