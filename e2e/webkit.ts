// Controls WebKit, Safari's engine, through the WebDriver protocol. Needs the Debian packages `webkit2gtk-driver` and `xvfb`.

import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Readable } from 'node:stream'
import { setTimeout as pause } from 'node:timers/promises'

/** Long, because the machine may be busy. */
const waitTimeoutMs = 60_000

async function waitFor<Found>(what: string, check: () => Promise<Found>, timeoutMs = waitTimeoutMs): Promise<Found> {
  const end = Date.now() + timeoutMs
  let reason = ''
  while (Date.now() < end) {
    try {
      const found = await check()
      if (found) return found
    } catch (error) {
      reason = `: ${(error as Error).message}`
    }
    await pause(100)
  }
  throw new Error(`Timed out after ${timeoutMs / 1000} s waiting for ${what}${reason}`)
}

/** Finds a visible control whose name begins with the given text. Ignores screens behind the current one. */
const findControlScript = `return [...document.querySelectorAll('button, a, input, [role]')].find((element) =>
  (element.ariaLabel ?? element.innerText).trim().startsWith(arguments[0]) && element.checkVisibility() && !element.closest('[inert]'))`

/** Whether the app, or a page of the same origin embedded in it, contains the given text. */
const containsTextScript = `return [document, ...[...document.querySelectorAll('iframe')].map((frame) => frame.contentDocument)].some((page) =>
  page?.body?.innerText.includes(arguments[0]))`

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  const address = server.address()
  server.close()
  return typeof address === 'object' ? (address?.port ?? 0) : 0
}

/** Opens a window as wide as a phone. The server at `origin` is the proxy for all its requests. */
export async function openWebKit(origin: string) {
  const folder = mkdtempSync(join(tmpdir(), 'webkit-'))
  const screen = spawn('Xvfb', ['-displayfd', '3', '-nolisten', 'tcp'], { stdio: ['ignore', 'ignore', 'ignore', 'pipe'] })
  const [display] = await once(screen.stdio[3] as Readable, 'data')
  const port = await freePort()
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], {
    // without `GIO_USE_NETWORK_MONITOR`, WebKit reports being offline on a machine without internet access
    env: { ...process.env, HOME: folder, GIO_USE_NETWORK_MONITOR: 'base', DISPLAY: `:${String(display).trim()}` },
    stdio: 'ignore',
  })

  let session = ''
  async function sendCommand(method: string, path: string, body?: object) {
    const reply = await fetch(`http://127.0.0.1:${port}/session${session}${path}`, { method, body: body && JSON.stringify(body) })
    const { value } = await reply.json()
    if (!reply.ok) throw new Error(`${value.error}: ${value.message}`)
    return value
  }
  const proxy = { proxyType: 'manual', httpProxy: new URL(origin).host }
  const { sessionId } = await waitFor('the browser', () => sendCommand('POST', '', { capabilities: { alwaysMatch: { proxy } } }))
  session = `/${sessionId}`
  const resize = () => sendCommand('POST', '/window/rect', { width: 390, height: 900 })
  await resize()

  const run = (script: string, ...values: unknown[]) => sendCommand('POST', '/execute/sync', { script, args: values })

  /** Returns the driver's path for an element. */
  async function find(name: string) {
    const element: Record<string, string> | null = await run(findControlScript, name)
    return element && `/element/${Object.values(element)[0]}`
  }
  /** Finds a text, or a control with this name. */
  const shows = async (text: string) => (await run(containsTextScript, text)) || (await find(text))

  const windows = (): Promise<string[]> => sendCommand('GET', '/window/handles')
  const click = (name: string) =>
    waitFor(`a click on "${name}"`, async () => {
      await sendCommand('POST', `${await find(name)}/click`, {})
      return true
    })

  /** Clicks until `next` is visible. A single click can get lost while a screen is still appearing. */
  const press = (name: string, next: string, runInContext = (work: () => Promise<unknown>) => work()) =>
    waitFor(`"${next}" after a click on "${name}"`, async () => {
      if (!(await shows(next))) {
        await runInContext(async () => {
          const button = await find(name)
          if (button) await sendCommand('POST', `${button}/click`, {})
        })
      }
      return waitFor(`"${next}"`, () => shows(next), 5000)
    })

  const open = (address: string) => sendCommand('POST', '/url', { url: address })

  /** Runs `work` in the second window. */
  async function inWindow(work: () => Promise<unknown>) {
    const app = await sendCommand('GET', '/window')
    const other = await waitFor('a second window', async () => (await windows()).find((window) => window !== app))
    await sendCommand('POST', '/window', { handle: other })
    await work()
    await sendCommand('POST', '/window', { handle: app })
  }

  return {
    open,
    goBack: () => sendCommand('POST', '/back', {}),
    run,
    shows: (text: string) => waitFor(`"${text}"`, () => shows(text)),
    /** Waits until the element with this accessible name has the focus. */
    hasFocus: (title: string) =>
      waitFor(`the focus on "${title}"`, () => run('return document.activeElement.ariaLabel?.startsWith(arguments[0])', title)),
    click,
    press,
    /** Clicks in the web page that is embedded in the app. */
    pressInPage: (name: string, next: string) =>
      press(name, next, async (work) => {
        await sendCommand('POST', '/frame', { id: await run('return document.querySelector("iframe")') })
        await work().finally(() => sendCommand('POST', '/frame', { id: null }))
      }),
    async enter(name: string, text: string) {
      await sendCommand('POST', `${await find(name)}/value`, { text })
    },
    inWindow,
    async openWindow(address: string) {
      await sendCommand('POST', '/window/new', { type: 'window' })
      await inWindow(async () => {
        await resize()
        await open(address)
      })
    },
    hasOneWindow: () => waitFor('the second window to close', async () => (await windows()).length === 1),
    async close() {
      await sendCommand('DELETE', '').catch(() => {})
      driver.kill()
      screen.kill()
      rmSync(folder, { recursive: true, force: true, maxRetries: 10 })
    },
  }
}
