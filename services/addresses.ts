import type { Context } from 'hono'

export type Addresses = { platform: string; shop: string }

/** Replies name the platform as the asker does: an emulator reaches it under another host. */
export function addresses(c: Context): Addresses {
  const { origin, port } = new URL(c.req.url)
  return { platform: origin, shop: `http://store.localhost:${port}` }
}
