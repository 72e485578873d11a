import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { venueHours as hoursOf } from './data/venueHours'
import { requireSession } from './guest'

const maxDays = 366

export const venueHours = new Hono().get('/api/v2/venues/:venueId/venue-hours', requireSession, (c) => {
  const count = Math.min(maxDays, Number(c.req.query('days') ?? 1))
  return c.json(hoursOf(c.req.param('venueId'), count, baseUrls(c)))
})
