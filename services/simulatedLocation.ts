import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { type Context, Hono, type Next } from 'hono'
import { deleteCookie, getCookie, setCookie } from 'hono/cookie'
import { html } from 'hono/html'
import { proxy } from 'hono/proxy'
import { parks } from './data/parks/parkOf'
import { developmentServer } from './developmentServer'
import { page } from './page'
import { dist, isWebAppPage, isWebAppRoute } from './webApp'

type Spot = { name: string; timeZone?: string; latitude: number; longitude: number }

const spots: Record<string, Spot> = {
  ...Object.fromEntries(parks.map(({ id, name, timeZone, circle }) => [id, { name, timeZone, ...circle }])),
  elsewhere: { name: 'Somewhere else', latitude: 39.74, longitude: -104.99 },
}

const describeSpot = ({ timeZone }: Spot) =>
  timeZone ? `It is ${new Intl.DateTimeFormat('en-US', { timeStyle: 'short', timeZone }).format()} there` : 'In town, an hour from Cindora'

const spotCookie = 'stands-in'
const spotOf = (c: Context) => spots[getCookie(c, spotCookie) ?? '']

/** A script for the app's page. The browser then reports this position, and that the app may use it. */
const geolocationScript = ({ latitude, longitude }: Spot) => `<script>{
  const coords = { latitude: ${latitude}, longitude: ${longitude}, accuracy: 10, altitude: null, altitudeAccuracy: null, heading: null, speed: null }
  const report = (onSuccess) => setTimeout(() => onSuccess({ coords, timestamp: Date.now() }))
  Object.assign(navigator.geolocation, { getCurrentPosition: report, watchPosition: report, clearWatch: (timer) => clearTimeout(timer) })
  const query = navigator.permissions.query.bind(navigator.permissions)
  navigator.permissions.query = async (permission) =>
    permission.name === 'geolocation' ? Object.assign(new EventTarget(), { name: permission.name, state: 'granted' }) : query(permission)
}</script>`

const appPage = () =>
  developmentServer ? fetch(developmentServer).then((reply) => reply.text()) : readFile(join(dist, 'index.html'), 'utf8')

/**
 * Forwards a file request to the development server. The page cannot load the files from there itself, because browsers refuse fonts from
 * another origin. Returns null for unknown files: the development server responds to them with a page.
 */
async function developmentFile(c: Context) {
  const { pathname, search } = new URL(c.req.url)
  const reply = await proxy(developmentServer + pathname + search)
  return reply.headers.get('Content-Type')?.startsWith('text/html') ? null : reply
}

/**
 * Serves the app with the selected position, from the development server if it runs. Without a position, the next handlers serve the built
 * app from `dist`.
 */
export async function appWithLocation(c: Context, next: Next) {
  const spot = spotOf(c)
  if (!spot || !isWebAppRoute(c)) return next()
  if (isWebAppPage(c)) {
    const text = await appPage().catch(() => null)
    return text ? c.html(text.replace('<head>', (head) => head + geolocationScript(spot))) : next()
  }
  return (developmentServer && (await developmentFile(c).catch(() => null))) || next()
}

export const locationPage = new Hono()
  .get('/stand', (c) => {
    const currentSpot = spotOf(c)
    const choices = Object.entries(spots).map(
      ([id, spot]) =>
        html`<form method="post"><button name="spot" value="${id}">${spot.name}<small>${describeSpot(spot)}</small></button></form>`,
    )
    const leave = html`<form method="post"><button class="main" name="spot" value="">Leave ${currentSpot?.name}</button></form>`
    return c.html(
      page(
        'Simulate your location',
        html`<p>The app opens as if you were there, and shows waiting times.</p>${choices}${currentSpot && leave}`,
      ),
    )
  })
  .post('/stand', async (c) => {
    const { spot } = await c.req.parseBody()
    if (typeof spot === 'string' && spots[spot]) {
      setCookie(c, spotCookie, spot, { httpOnly: true, sameSite: 'Lax' })
      return c.redirect('/', 303)
    }
    deleteCookie(c, spotCookie)
    return c.redirect(developmentServer ?? '/', 303)
  })
