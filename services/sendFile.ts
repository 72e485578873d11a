import { readFile, stat } from 'node:fs/promises'
import type { Context } from 'hono'

/** Cache lifetime. Camera images change often. */
const cacheMinutes = (path: string) => (path.startsWith('/media/cameras/') ? 1 : 60)

/** Sets the caching headers, and returns whether the client already has this version. */
export function isNotModified(c: Context, modifiedAt: Date, format: string): boolean {
  const tag = `${modifiedAt.getTime().toString(36)}-${format}`
  c.header('ETag', `"${tag}"`)
  c.header('Last-Modified', modifiedAt.toUTCString())
  c.header('Expires', new Date(Date.now() + 60_000 * cacheMinutes(c.req.path)).toUTCString())

  const { 'if-none-match': knownTag, 'if-modified-since': knownSince } = c.req.header()
  return knownTag ? knownTag.includes(tag) : Date.parse(knownSince ?? '') >= Date.parse(modifiedAt.toUTCString())
}

export const modificationTimeOf = async (file: string) => (await stat(file).catch(() => null))?.mtime

/** Parses a Range header. Returns null for the whole file if the header is missing or invalid. */
function partOf(size: number, range = '') {
  const [, first, last] = range.match(/^bytes=(\d*)-(\d*)$/) ?? []
  if (first) return { start: Number(first), end: Math.min(last ? Number(last) : size, size - 1) }
  return last ? { start: Math.max(0, size - Number(last)), end: size - 1 } : null
}

/** Serves a file with support for range requests: maps need them, and iOS plays no video without them. */
export async function sendFile(c: Context, file: string, type: string) {
  const modifiedAt = await modificationTimeOf(file)
  if (!modifiedAt) return c.notFound()
  if (isNotModified(c, modifiedAt, file.slice(file.lastIndexOf('.') + 1))) return c.body(null, 304)

  const bytes = new Uint8Array(await readFile(file))
  const part = partOf(bytes.length, c.req.header('Range'))
  c.header('Accept-Ranges', 'bytes')
  c.header('Content-Type', type)
  if (!part) return c.body(bytes)
  if (part.start > part.end) return c.body(null, 416, { 'Content-Range': `bytes */${bytes.length}` })
  return c.body(bytes.slice(part.start, part.end + 1), 206, { 'Content-Range': `bytes ${part.start}-${part.end}/${bytes.length}` })
}
