import { type Browser, type BrowserContext, chromium } from '@playwright/test'
import { startPlatform } from '../services/platform'
import { baseUrl } from '../services/settings'
import { buildGuidePage, measureGuide } from './benchGuide'
import { build, buildPage } from './benchPage'
import { launchOptionsFor } from './chromium'

const limit = 2
const rounds = 15
const slowdown = 4

/** One line of text: no page of the app can be faster. */
const buildBarePage = () =>
  buildPage('bare', {
    'src/index.tsx': `
      import '../global.css'
      import { registerRootComponent } from 'expo'
      import { Text } from 'react-native'
      registerRootComponent(() => <Text role="button" className="flex-1">Start</Text>)`,
  })

type Network = { latency: number; kilobitsPerSecond: number }

const slowNetwork: Network = { latency: 300, kilobitsPerSecond: 1600 }

type Visit = {
  /** milliseconds from navigation to the first button, then from each press to the next one */
  times: number[]
  /** scripts and styles that the page itself names, which the first button waits for; in bytes */
  files: number
  size: number
  gzip: number
}

const mark = 'visit: '

/**
 * A guest who presses each button as soon as it is there. The page walks and speaks up by itself: to be asked, it would have to load
 * the test tool's scripts while it is measured.
 */
const walk = (buttons: string[]) => `(async () => {
  const visit = { times: [] }
  let pressed = 0
  for (const selector of ${JSON.stringify(buttons)}) {
    let button
    while (!button) {
      await new Promise(requestAnimationFrame)
      button = [...document.querySelectorAll(selector)].find((element) => element.checkVisibility())
    }
    visit.times.push(performance.now() - pressed)
    if (!pressed) {
      const named = [...document.querySelectorAll('body > script, [rel=stylesheet]')].map(({ src, href }) => src ?? href)
      const files = performance.getEntriesByType('resource').filter(({ name }) => named.includes(name))
      const sum = (size) => files.reduce((total, file) => total + file[size], 0)
      Object.assign(visit, { files: files.length, size: sum('decodedBodySize'), gzip: sum('encodedBodySize') })
    }
    pressed = performance.now()
    if (visit.times.length < ${buttons.length}) button.click()
  }
  console.log('${mark}' + JSON.stringify(visit))
})()`

async function visit(context: BrowserContext, path: string, buttons: string[], network?: Network): Promise<Visit> {
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  if (network) {
    const throughput = (network.kilobitsPerSecond * 1000) / 8
    const conditions = { offline: false, latency: network.latency, downloadThroughput: throughput, uploadThroughput: throughput }
    await session.send('Network.emulateNetworkConditions', conditions)
  }
  await page.addInitScript(walk(buttons))
  const end = page.waitForEvent('console', (message) => message.text().startsWith(mark))
  await page.goto(path, { waitUntil: 'commit' })
  const seen = JSON.parse((await end).text().slice(mark.length))
  await page.close()
  return seen
}

const anyButton = '[role=button]'
const park = '[role=button][data-testid=marketing_cards]'
const home = '[role=button][aria-label="Home Tab Button"]'

/** What the last step of the welcome leaves behind. */
function passWelcome() {
  const stored = JSON.parse(localStorage.getItem('persist:permissions') ?? '{}')
  localStorage.setItem('persist:permissions', JSON.stringify({ ...stored, hasOnboarded: 'true' }))
}

/** Of a guest with a new phone, who is welcomed on the first. */
async function visits(browser: Browser, path: string, roads: string[][], network?: Network) {
  const context = await browser.newContext({ baseURL: baseUrl, viewport: { width: 390, height: 844 } })
  const seen: Visit[] = []
  for (const road of roads) {
    seen.push(await visit(context, path, road, network))
    if (seen.length === 1) await context.addInitScript(passWelcome)
  }
  await context.close()
  return seen
}

function median(numbers: number[]) {
  return numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? Number.NaN
}

/** The middle of what all rounds saw. */
function row(rounds: Visit[][]) {
  const middle = (pick: (visits: Visit[]) => number | undefined) => Math.round(median(rounds.map((visits) => pick(visits) ?? Number.NaN)))
  return {
    'first screen (ms)': middle(([first]) => first?.times[0]),
    'into a park': middle(([, second]) => second?.times[1]),
    'parks on a later visit': middle(([, , third]) => third?.times[0]),
    files: middle(([first]) => first?.files),
    kB: middle(([first]) => (first?.size ?? Number.NaN) / 1000),
    'gzip (kB)': middle(([first]) => (first?.gzip ?? Number.NaN) / 1000),
  }
}

async function bench() {
  build('.', 'dist')
  buildBarePage()
  buildGuidePage()

  const platform = await startPlatform(0)
  const browser = await chromium.launch(launchOptionsFor(platform.origin))
  const roads = [[anyButton], [park, home], [park]]
  const app: Visit[][] = []
  const bare: Visit[][] = []
  const slow: Visit[][] = []
  // in turns, so that a busy moment of the machine meets all
  for (let round = 0; round < rounds; round++) {
    app.push(await visits(browser, '/', roads))
    bare.push(await visits(browser, '/bare/index.html', [[anyButton]]))
    if (round % 3 === 0) slow.push(await visits(browser, '/', roads, slowNetwork))
  }
  const isGuideFine = await measureGuide(browser, slowdown)
  await browser.close()
  platform.stop()

  const table = { 'this app': row(app), 'on a slow network': row(slow), 'a bare page': row(bare) }
  console.table(table)
  const factor = table['this app']['first screen (ms)'] / table['a bare page']['first screen (ms)']
  console.log(`The app takes ${factor.toFixed(2)} times as long as a bare page; at most ${limit} is fine.`)
  if (!(factor <= limit) || !isGuideFine) process.exitCode = 1
}

bench()
