import { readFile, stat } from 'node:fs/promises'
import { extname, join, normalize } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'
import type { Context, Next } from 'hono'
import { matchedRoutes } from 'hono/route'
import { COMPRESSIBLE_CONTENT_TYPE_REGEX } from 'hono/utils/compress'
import { getMimeType } from 'hono/utils/mime'

export const dist = join(__dirname, '../dist')

// the best quality takes ten seconds for the app's script, this one half a second
const brotli = { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }

const encodings = {
  br: (body: Buffer) => promisify(brotliCompress)(body, brotli),
  gzip: (body: Buffer) => promisify(gzip)(body),
  identity: async (body: Buffer) => body,
}
type Encoding = keyof typeof encodings

const encoded = new Map<string, Promise<Buffer>>()

function encodingFor(type: string, accepted = ''): Encoding {
  if (!COMPRESSIBLE_CONTENT_TYPE_REGEX.test(type)) return 'identity'
  return (['br', 'gzip'] as const).find((name) => accepted.includes(name)) ?? 'identity'
}

/** What is named by a digest of its content never changes: a guest who has it needs no network for it. All else is asked for anew. */
const keepFor = (path: string) => (/[-.][0-9a-f]{32}(@\dx)?\.\w+$/.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache')

async function send(c: Context, path: string) {
  // normalising an absolute path takes out every step upwards
  const file = join(dist, normalize(`/${path}`))
  const found = await stat(file).catch(() => null)
  if (!found?.isFile()) return null

  const type = getMimeType(file) ?? 'application/octet-stream'
  const encoding = encodingFor(type, c.req.header('Accept-Encoding'))
  const key = `${file} ${found.mtimeMs} ${encoding}`
  const body = encoded.get(key) ?? readFile(file).then(encodings[encoding])
  encoded.set(key, body)
  return c.body(new Uint8Array(await body), 200, {
    'Content-Type': type,
    'Content-Encoding': encoding,
    'Cache-Control': keepFor(file),
    Vary: 'Accept-Encoding',
  })
}

/** The app's own files. */
export async function webAppFile(c: Context, next: Next) {
  return (await send(c, c.req.path === '/' ? 'index.html' : c.req.path)) ?? next()
}

/** No part of the platform answers there. */
export const isOfWebApp = (c: Context) => matchedRoutes(c).every(({ path }) => path === '/*')

/** A browser that opens an address of the app: the app itself finds the screen for it. */
export const isWebAppPage = (c: Context) => c.req.header('Accept')?.includes('text/html') && !extname(c.req.path) && isOfWebApp(c)

export async function webAppPage(c: Context) {
  if (!isWebAppPage(c)) return c.notFound()
  return (await send(c, 'index.html')) ?? c.text('The web app is not built yet: npm run build', 404)
}
