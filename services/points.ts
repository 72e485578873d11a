/*
 * Serves the points of interest of a venue and their categories as JSON, with both routes behind
 * the session check.
 */
import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { pointCategories, points as pointsOf } from './data/points'
import { requireSession } from './guest'

export const points = new Hono()
  .get('/api/v2/pois', requireSession, (c) => c.json(pointsOf(c.req.query('venueId') ?? '', baseUrls(c))))
  .get('/api/v2/poi-categories', requireSession, (c) => c.json(pointCategories(c.req.query('venueId') ?? '')))
