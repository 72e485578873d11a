import type { Context } from 'hono'

export type BaseUrls = { platform: string; shop: string }

/** Base URLs for links in responses. `platform` is the origin of the request: not all clients reach the platform under the same one. */
export function baseUrls(c: Context): BaseUrls {
  const { origin, port } = new URL(c.req.url)
  return { platform: origin, shop: `http://store.localhost:${port}` }
}
