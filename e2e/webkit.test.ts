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

/**
 * On an iPhone, each new page has to ask for the location again, and there are no notifications. Deletes only the local platform's own
 * `query`, which always returns "granted".
 */
const asOnIPhone = '<script>delete navigator.permissions.query; delete window.Notification</script>'

let platform: Awaited<ReturnType<typeof startPlatform>>
let browser: Awaited<ReturnType<typeof openWebKit>>

const network = new Hono().all('*', async (c) => {
  const { pathname, search } = new URL(c.req.url)
  // lets the guest press a button before the rest of the app has loaded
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

const setResponse = (path: string, response: string) =>
  fetch(`${platform.origin}/faults`, { method: 'POST', body: new URLSearchParams({ path, answer: response }) })

// each test continues in the state that the previous one has left

test('closes the sign-in window if the sign-in page cannot be loaded', async () => {
  const { open, click, press, inWindow, hasOneWindow } = browser
  await setResponse('/.well-known', '500')
  await open(`${baseUrl}/stand`)
  await press('Cindora', 'Sign in')
  await click('Sign in')
  // waits for the window to open
  await inWindow(async () => {})
  await hasOneWindow()
  await setResponse('/', 'normal')
  await click('OK')
})

test('signs in on the same page if the browser blocks windows, also after going back once', async () => {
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

test('signs in if the guest presses the button before the app has loaded, and completes the onboarding', async () => {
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

test('moves the focus to the title of a new screen, although WebKit does not focus clicked buttons', async () => {
  await browser.press('Cindora', 'Floating menu')
  await browser.hasFocus('Cindora')
})

test('shows waiting times after a reload if the location was allowed before', async () => {
  const { open, press, shows } = browser
  await open(baseUrl)
  await press('Cindora', 'Floating menu')
  await press('Floating menu', 'Park Guide')
  await press('Park Guide', 'Open Ember Run')
  await shows('25 min')
})

test('"Details" on the map opens the place in the guide', async () => {
  const { click, press, pressInPage } = browser
  await press('Map Menu Tab Button', 'Interactive Map')
  await click('Interactive Map')
  await pressInPage('The Long Loop', 'Walk there')
  await pressInPage('Details', 'Up the hill, over the lake road')
})

test('a sign-out in one window applies in the other', async () => {
  const { open, openWindow, run, press, shows, inWindow } = browser
  const openProfile = async () => {
    await press('Cindora', 'Profile Tab Button')
    await press('Profile Tab Button', 'Welcome, Mara')
  }
  await open(baseUrl)
  await openProfile()
  await openWindow(baseUrl)
  await inWindow(async () => {
    await openProfile()
    await press('Log out', 'Cancel')
    // the last button: the profile behind the question has one with the same name
    await run(`[...document.querySelectorAll('[role=button]')].findLast((button) => button.textContent.includes('Log out')).click()`)
    await shows('Sign up / Log in')
  })
  await shows('Sign up / Log in')
})
