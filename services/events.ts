import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { eventCalendar, eventCategories, events as eventsOf } from './data/events'
import { requireSession } from './guest'

export const events = new Hono()
  .get('/api/v2/venues/:venueId/calendars/events', requireSession, (c) => c.json(eventCalendar(c.req.param('venueId'), baseUrls(c))))
  .get('/api/v2/venues/:venueId/event-categories', requireSession, (c) => c.json(eventCategories(c.req.param('venueId'))))
  .get('/api/v2/events', requireSession, (c) => c.json({ content: eventsOf(c.req.query('venueId') ?? '', baseUrls(c)) }))
