import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { mapsOf, mapWithId } from './data/maps'
import { venueRecords } from './data/venues'
import { requireSession } from './guest'

export const venues = new Hono()
  .basePath('/api/v1/public/venues/:venueId')
  .get('/', requireSession, (c) => {
    const venue = venueRecords(baseUrls(c)).find(({ id }) => id === c.req.param('venueId'))
    return venue ? c.json(venue) : c.notFound()
  })
  .get('/maps', requireSession, (c) => c.json(mapsOf(c.req.param('venueId') ?? '')))
  .get('/maps/:mapId', requireSession, (c) => {
    const map = mapWithId(c.req.param('mapId'), baseUrls(c))
    return map ? c.json(map) : c.notFound()
  })
