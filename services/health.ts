import { Hono } from 'hono'

export const health = new Hono().get('/health', (c) => c.body(null, 204))
