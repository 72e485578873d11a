import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { cors } from 'hono/cors'
import { carts } from './carts'
import { cms } from './cms'
import { conditions } from './conditions'
import { forwardSocket } from './developmentServer'
import { entitlements } from './entitlements'
import { events } from './events'
import { faults, faultsPage } from './faults'
import { health } from './health'
import { images } from './images'
import { info } from './info'
import { media } from './media'
import { messages } from './messages'
import { pages } from './pages'
import { plans } from './plans'
import { points } from './points'
import { products } from './products'
import { queue } from './queue'
import { queueGate } from './queueGate'
import { queueShop } from './queueShop'
import { relay } from './relay'
import { reports } from './reports'
import { seasonPage } from './season'
import { seasonPasses } from './seasonPasses'
import { shopPages } from './shop'
import { appWithLocation, locationPage } from './simulatedLocation'
import { streams } from './streams'
import { streets } from './streets'
import { tags } from './tags'
import { venueHours } from './venueHours'
import { venues } from './venues'
import { webAppFile, webAppPage } from './webApp'
import { webMap } from './webMap'

/** One file per feature, with its data in `data/`. Add new ones to this list. */
const features: Hono[] = [
  health,
  cms,
  venues,
  venueHours,
  info,
  conditions,
  points,
  events,
  media,
  images,
  streams,
  relay,
  streets,
  pages,
  tags,
  reports,
  products,
  messages,
  entitlements,
  seasonPasses,
  queue,
  queueShop,
  queueGate,
  webMap,
  carts,
  plans,
]

/** Hides a warning of oidc-provider about Node.js 20, where it works nevertheless. */
function loadIdentity() {
  const { warn } = console
  console.warn = () => {}
  try {
    return (require('./identity') as typeof import('./identity')).identity
  } finally {
    console.warn = warn
  }
}

function platform(origin: string) {
  const identity = loadIdentity()
  const app = new Hono()
  app.use(cors({ origin: '*', exposeHeaders: ['ETag', 'Expires', 'Last-Modified'] }))
  app.use(shopPages)
  app.get('*', appWithLocation)
  app.get('*', webAppFile)
  app.route('/', faultsPage)
  app.route('/', locationPage)
  app.route('/', seasonPage)
  // simulated faults affect only the routes below
  app.use(faults)
  app.use(compress())
  app.route('/', identity(origin))
  for (const routes of features) app.route('/', routes)
  app.get('*', webAppPage)
  return app
}

/** Starts the local platform. Port 0 picks a free port. For access from other devices, `host` must be this machine's address in the network. */
export async function startPlatform(port: number, host = '127.0.0.1') {
  const server = createServer()
  // never close idle connections: a client may be sending a request at that moment, which would then fail
  server.keepAliveTimeout = 0
  server.listen(port, host)
  await once(server, 'listening')

  const origin = `http://${host}:${(server.address() as AddressInfo).port}`
  server.on('request', getRequestListener(platform(origin).fetch))

  server.on('upgrade', forwardSocket)

  return {
    origin,
    stop() {
      server.close()
      server.closeAllConnections()
    },
  }
}
