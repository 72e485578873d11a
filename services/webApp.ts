import { readFile, stat } from 'node:fs/promises'
import { extname, join, normalize } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'
import type { Context, Next } from 'hono'
import { matchedRoutes } from 'hono/route'
import { COMPRESSIBLE_CONTENT_TYPE_REGEX } from 'hono/utils/compress'
import { getMimeType } from 'hono/utils/mime'

export const dist = join(__dirname, '../dist')

// the maximum takes ten seconds for the app's script, this level half a second
const brotli = { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }

const encodings = {
  br: (body: Buffer) => promisify(brotliCompress)(body, brotli),
  gzip: (body: Buffer) => promisify(gzip)(body),
  identity: async (body: Buffer) => body,
}
type Encoding = keyof typeof encodings

const encodedFiles = new Map<string, Promise<Buffer>>()

function encodingFor(type: string, accepted = ''): Encoding {
  if (!COMPRESSIBLE_CONTENT_TYPE_REGEX.test(type)) return 'identity'
  return (['br', 'gzip'] as const).find((name) => accepted.includes(name)) ?? 'identity'
}

/** Files with a content hash in their name never change, so browsers keep them. All others are revalidated. */
const cacheControlOf = (path: string) => (/[-.][0-9a-f]{32}(@\dx)?\.\w+$/.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache')

async function send(c: Context, path: string) {
  // normalising an absolute path removes every "..", so it cannot leave the folder
  const file = join(dist, normalize(`/${path}`))
  const fileStats = await stat(file).catch(() => null)
  if (!fileStats?.isFile()) return null

  const type = getMimeType(file) ?? 'application/octet-stream'
  const encoding = encodingFor(type, c.req.header('Accept-Encoding'))
  const key = `${file} ${fileStats.mtimeMs} ${encoding}`
  const body = encodedFiles.get(key) ?? readFile(file).then(encodings[encoding])
  encodedFiles.set(key, body)
  return c.body(new Uint8Array(await body), 200, {
    'Content-Type': type,
    'Content-Encoding': encoding,
    'Cache-Control': cacheControlOf(file),
    Vary: 'Accept-Encoding',
  })
}

/** Serves the files of the built web app. */
export async function webAppFile(c: Context, next: Next) {
  return (await send(c, c.req.path === '/' ? 'index.html' : c.req.path)) ?? next()
}

/** Whether no other route of the platform matches the request. */
export const isWebAppRoute = (c: Context) => matchedRoutes(c).every(({ path }) => path === '/*')

/** Whether a browser opens a page of the app. The server sends the same page for all of them, and the app finds the screen. */
export const isWebAppPage = (c: Context) => c.req.header('Accept')?.includes('text/html') && !extname(c.req.path) && isWebAppRoute(c)

export async function webAppPage(c: Context) {
  if (!isWebAppPage(c)) return c.notFound()
  return (await send(c, 'index.html')) ?? c.text('The web app is not built yet. Run: npm run build', 404)
}
