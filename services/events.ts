import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { eventCalendar, eventCategories, events as eventsOf } from './data/events'
import { guest } from './guest'

export const events = new Hono()
  .get('/api/v2/venues/:venueId/calendars/events', guest, (c) => c.json(eventCalendar(c.req.param('venueId'), baseUrls(c))))
  .get('/api/v2/venues/:venueId/event-categories', guest, (c) => c.json(eventCategories(c.req.param('venueId'))))
  .get('/api/v2/events', guest, (c) => c.json({ content: eventsOf(c.req.query('venueId') ?? '', baseUrls(c)) }))
