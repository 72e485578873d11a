import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { HttpBindings } from '@hono/node-server'
import { unzipSync } from 'fflate'
import { type Context, Hono } from 'hono'
import { getMimeType } from 'hono/utils/mime'
import { sendFile } from './sendFile'
import { clientId, clientSecret } from './settings'

const folder = join(__dirname, '../assets/map')

/** Serves a file of the page from the archive that is bundled with the app. */
async function sendPage(c: Context, name: string) {
  const file = unzipSync(await readFile(join(folder, 'maps-webroot.zip')))[`web-map/${name}`]
  return file ? c.body(new Uint8Array(file), 200, { 'Content-Type': getMimeType(name) ?? 'application/octet-stream' }) : c.notFound()
}

/** A sample of the operator's web map: a page that requests data from the platform in its own anonymous session. */
export const webMap = new Hono()
  .get('/web-map', (c) => c.redirect('/web-map/'))
  .get('/web-map/', (c) => sendPage(c, 'index.html'))
  .get('/web-map/:tiles{\\w+\\.pmtiles}', (c) => sendFile(c, join(folder, c.req.param('tiles')), 'application/octet-stream'))
  .get('/web-map/:file', (c) => sendPage(c, c.req.param('file')))
  .post('/web-map/token', async (c) => {
    const form = { grant_type: 'urn:halvo:oauth2:grant-type:anonymous', client_id: clientId, client_secret: clientSecret }
    // by IP address: the host name with which the page reaches the platform may not resolve on this machine
    const { localAddress, localPort } = (c.env as HttpBindings).incoming.socket
    const reply = await fetch(`http://${localAddress}:${localPort}/oauth/token`, { method: 'POST', body: new URLSearchParams(form) })
    return reply.ok ? c.json({ token: (await reply.json()).access_token }) : c.text('Could not create a session', 502)
  })
