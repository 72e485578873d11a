import type { LocalReply, LocalRoute } from './localServer'

/** As Node and the phone's package have it. */
export type Socket = {
  on(event: 'data', heard: (chunk: unknown) => void): unknown
  on(event: 'error', failed: (error: Error) => void): unknown
  end(bytes: Uint8Array): unknown
  destroy(): unknown
}

type Served = {
  /** what is in the folder at this path; null if there is nothing */
  readFile: (path: string) => Promise<Uint8Array | null>
  routes: Record<string, LocalRoute>
  /** the only page that is answered has this user agent */
  userAgent: string
  port: () => number
}

const types: Record<string, string> = {
  html: 'text/html; charset=utf-8',
  js: 'text/javascript; charset=utf-8',
  css: 'text/css; charset=utf-8',
  json: 'application/json',
  svg: 'image/svg+xml',
  png: 'image/png',
  jpg: 'image/jpeg',
  webp: 'image/webp',
  ttf: 'font/ttf',
  woff2: 'font/woff2',
}

const reasons: Record<number, string> = { 200: 'OK', 206: 'Partial Content', 404: 'Not Found' }

const longestHead = 32_768

const refusal = (status: number): LocalReply => ({ status, headers: {}, body: '' })

/** Answers one request, and closes: between two programs of one phone a new connection costs next to nothing. */
export function answerSocket(socket: Socket, served: Served): void {
  let head = ''
  let isAnswered = false
  // a page that is closed half-way breaks off its requests
  socket.on('error', () => socket.destroy())
  socket.on('data', async (chunk) => {
    if (isAnswered) return
    head += String(chunk)
    const isWhole = head.includes('\r\n\r\n')
    if (!isWhole && head.length < longestHead) return
    isAnswered = true
    const reply = isWhole ? await answer(head, served).catch(() => refusal(500)) : refusal(431)
    socket.end(written(reply))
  })
}

function written({ status, headers, body }: LocalReply): Uint8Array {
  const encoder = new TextEncoder()
  const content = typeof body === 'string' ? encoder.encode(body) : body
  const lines = Object.entries({ ...headers, 'Content-Length': content.length, Connection: 'close' })
  const head = encoder.encode(
    `HTTP/1.1 ${status} ${reasons[status] ?? ''}\r\n${lines.map((line) => `${line.join(': ')}\r\n`).join('')}\r\n`,
  )
  const bytes = new Uint8Array(head.length + content.length)
  bytes.set(head)
  bytes.set(content, head.length)
  return bytes
}

async function answer(head: string, served: Served): Promise<LocalReply> {
  const [first = '', ...lines] = head.split('\r\n')
  const headers = Object.fromEntries(
    lines.map((line) => [line.slice(0, line.indexOf(':')).toLowerCase(), line.slice(line.indexOf(':') + 1).trim()]),
  )
  const [method = '', target = ''] = first.split(' ')
  if (!target.startsWith('/')) return refusal(400)
  // another name for this address is how a foreign site would get in, and other apps reach the port too
  if (headers.host !== `127.0.0.1:${served.port()}` || headers['user-agent'] !== served.userAgent) return refusal(403)

  const [path = '', ...search] = target.split('?')
  const route = routeFor(path, served.routes)
  if (!route) return sendFile(path, headers.range, served.readFile)
  // The map leads to other sites in the same view, with the same user agent. They must not ask in the guest's name.
  const { origin, 'sec-fetch-site': site } = headers
  if (site === 'cross-site' || (origin && origin !== `http://${headers.host}`)) return refusal(403)
  const query = Object.fromEntries(new URLSearchParams(search.join('?')))
  return route({ method, path, query, search: search.length ? `?${search.join('?')}` : '' })
}

/** The longest beginning of the path wins, in whole steps. */
export function routeFor(path: string, routes: Record<string, LocalRoute>): LocalRoute | undefined {
  const [prefix = ''] = Object.keys(routes)
    .filter((prefix) => path === prefix || path.startsWith(`${prefix}/`))
    .sort((a, b) => b.length - a.length)
  return routes[prefix]
}

async function sendFile(path: string, range: string | undefined, readFile: Served['readFile']): Promise<LocalReply> {
  const name = decodeURIComponent(path.endsWith('/') ? `${path}index.html` : path)
  const leaves = name.split(/[/\\]/).includes('..') || name.includes('\0')
  const file = leaves ? null : await readFile(name)
  if (!file) return refusal(404)

  const type = types[name.slice(name.lastIndexOf('.') + 1)] ?? 'application/octet-stream'
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes', 'Cache-Control': 'no-cache' }
  const [, from, to] = range?.match(/^bytes=(\d+)-(\d*)$/) ?? []
  if (!from) return { status: 200, headers, body: file }
  const end = Math.min(to ? Number(to) : file.length, file.length - 1)
  if (Number(from) > end) return { status: 416, headers: { 'Content-Range': `bytes */${file.length}` }, body: '' }
  const part = { 'Content-Range': `bytes ${from}-${end}/${file.length}` }
  return { status: 206, headers: { ...headers, ...part }, body: file.subarray(Number(from), end + 1) }
}
