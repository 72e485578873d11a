/*
 * Serves text pages by name, in the colours of the venue in the query.
 */
import { Hono } from 'hono'
import { pageTexts } from './data/pages'
import { page } from './page'

export const pages = new Hono().get('/pages/:name', (c) => {
  const found = pageTexts[c.req.param('name')]
  return found ? c.html(page(found.title, found.text, c.req.query('venueId'))) : c.notFound()
})
