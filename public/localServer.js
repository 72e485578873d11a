// Stands in for a server on the phone: answers the pages of the map from the files that the app has stored, and asks the app for the rest.

const { searchParams, origin } = new URL(self.location.href)
const stored = `https://files.invalid${encodeURI(searchParams.get('folder'))}`
const types = { html: 'text/html', js: 'text/javascript', css: 'text/css', ttf: 'font/ttf' }

self.addEventListener('install', () => self.skipWaiting())
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()))
self.addEventListener('fetch', (event) => {
  if (new URL(event.request.url).origin === origin) event.respondWith(answer(event))
})

async function answer({ request, clientId }) {
  const page = request.mode === 'navigate' ? request : await self.clients.get(clientId)
  // a page that was not sent here goes to its own platform
  if (!page?.url.includes('enableAuthentication=false')) return fetch(request)
  const { pathname } = new URL(request.url)
  // what neither has, the site may have: tiles that are still to be stored
  return (await fileAt(pathname, request.headers.get('Range'))) ?? (await askApp(request)) ?? fetch(request)
}

async function fileAt(pathname, range) {
  const name = pathname.endsWith('/') ? `${pathname}index.html` : pathname
  const file = await (await caches.open('files')).match(stored + name)
  if (!file) return null
  const bytes = await file.blob()
  const headers = { 'Content-Type': types[name.slice(name.lastIndexOf('.') + 1)] ?? 'application/octet-stream' }
  const [, from, to] = range?.match(/^bytes=(\d+)-(\d*)$/) ?? []
  if (!from) return new Response(bytes, { headers })
  const end = Math.min(to ? Number(to) : bytes.size, bytes.size - 1)
  const part = { 'Content-Range': `bytes ${from}-${end}/${bytes.size}`, 'Content-Length': end + 1 - from }
  return new Response(bytes.slice(from, end + 1), { status: 206, headers: { ...headers, ...part } })
}

/** Which window the app is in cannot be told: on a desk there is one more around it. The one that knows the path answers. */
async function askApp({ method, url }) {
  const { pathname: path, search } = new URL(url)
  const question = { method, path, search, query: Object.fromEntries(new URLSearchParams(search)) }
  const windows = await self.clients.matchAll({ includeUncontrolled: true, type: 'window' })
  const answers = windows.map(
    (window) =>
      new Promise((answered) => {
        const channel = new MessageChannel()
        channel.port1.onmessage = ({ data }) => answered(data)
        window.postMessage(question, [channel.port2])
      }),
  )
  const silence = new Promise((over) => setTimeout(over, 20_000, { status: 504, headers: {}, body: '' }))
  const answer = await Promise.race([...answers, silence])
  return answer && new Response(answer.body, answer)
}
