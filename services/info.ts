import { Hono } from 'hono'
import { infoRows } from './data/info'
import { guest } from './guest'

export const info = new Hono().get('/api/v2/appmodules/3', guest, (c) => c.json(infoRows()))
