import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { after, before, test } from 'node:test'
import { setTimeout as pause } from 'node:timers/promises'
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import { proxy } from 'hono/proxy'
import { startPlatform } from '../services/platform'
import { baseUrl } from '../services/settings'
import { openWebKit } from './webkit'

/** On an iPhone each new page begins as if the guest had never been asked where he is, and there are no notifications. */
const asOnIPhone = '<script>delete navigator.permissions.query; delete window.Notification</script>'

let platform: Awaited<ReturnType<typeof startPlatform>>
let browser: Awaited<ReturnType<typeof openWebKit>>

const network = new Hono().all('*', async (c) => {
  const { pathname, search } = new URL(c.req.url)
  // the guest is quicker than what follows the first screen
  if (pathname.includes('/StoredApp-')) await pause(2000)
  const reply = await proxy(platform.origin + pathname + search, { ...c.req, headers: c.req.header(), redirect: 'manual' })
  return pathname === '/' ? c.html((await reply.text()).replace('<body>', (body) => body + asOnIPhone)) : reply
})
const server = createServer(getRequestListener(network.fetch))

before(async () => {
  platform = await startPlatform(0)
  await once(server.listen(0, '127.0.0.1'), 'listening')
  browser = await openWebKit(`http://127.0.0.1:${(server.address() as AddressInfo).port}`)
})
after(async () => {
  await browser?.close()
  server.closeAllConnections()
  server.close()
  platform.stop()
})

const answer = (path: string, how: string) =>
  fetch(`${platform.origin}/faults`, { method: 'POST', body: new URLSearchParams({ path, answer: how }) })

// each test goes on where the one before has left the browser

test('a window that gets no sign-in page closes again', async () => {
  const { open, click, press, inWindow, hasOneWindow } = browser
  await answer('/.well-known', '500')
  await open(`${baseUrl}/stand`)
  await press('Cindora', 'Sign in')
  await click('Sign in')
  await inWindow(async () => {})
  await hasOneWindow()
  await answer('/', 'normal')
  await click('OK')
})

test('a guest without a second window goes back from the sign-in page to the app as they left it, and can sign in', async () => {
  const { open, goBack, run, click, press, shows } = browser
  await open(baseUrl)
  await run('window.open = () => null')
  await press('Sign in', 'mara@example.org')
  await goBack()
  await shows('Sign in cancelled')
  await click('OK')
  await press('Sign in', 'mara@example.org')
  await press('mara@example.org', 'Enter your name')
})

test('a guest signs in with his first press, and is welcomed', async () => {
  const { open, click, press, enter, shows, inWindow } = browser
  await open(baseUrl)
  await click('Sign in')
  await inWindow(() => click('mara@example.org'))
  await shows('Enter your name')
  await enter('Enter your name', 'Mara')
  await press('Continue', 'fox')
  await click('fox')
  await press('Continue', 'Perfect Your Experience')
  await press('Continue', "I'll do it later")
  await press("I'll do it later", "Let's go!")
  await press("Let's go!", 'Cindora')
})

test('who hears the page is told what a press has led to, though it gives no button the focus', async () => {
  await browser.press('Cindora', 'Floating menu')
  await browser.isAt('Cindora')
})

test('who has allowed his location reads the waits of his park, also on a new page', async () => {
  const { open, press, shows } = browser
  await open(baseUrl)
  await press('Cindora', 'Floating menu')
  await press('Floating menu', 'Park Guide')
  await press('Park Guide', 'Open Ember Run')
  await shows('25 min')
})

test('"Details" on the map opens the place', async () => {
  const { click, press, pressInPage } = browser
  await press('Map Menu Tab Button', 'Interactive Map')
  await click('Interactive Map')
  await pressInPage('The Long Loop', 'Walk there')
  await pressInPage('Details', 'Up the hill, over the lake road')
})
