/*
 * Serves the info rows as JSON to guests with a session.
 */
import { Hono } from 'hono'
import { infoRows } from './data/info'
import { requireSession } from './guest'

export const info = new Hono().get('/api/v2/appmodules/3', requireSession, (c) => c.json(infoRows()))
