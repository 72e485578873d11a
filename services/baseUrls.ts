import type { Context } from 'hono'

export type BaseUrls = { platform: string; shop: string }

/** Base URLs for links in responses. They use the host of the request, because an emulator reaches the platform under another host. */
export function baseUrls(c: Context): BaseUrls {
  const { origin, port } = new URL(c.req.url)
  return { platform: origin, shop: `http://store.localhost:${port}` }
}
