import { resolve } from 'node:path'
import type { Browser, Page } from '@playwright/test'
import { eventCalendar } from '../services/data/events'
import { points } from '../services/data/points'
import { baseUrl } from '../services/settings'
import { buildPage } from './benchPage'
import { median } from './median'

/** How long the guide may take to group its places after the guest has chosen a tab, a filter or a sort order. */
const maxGroupingMs = 8
const rounds = 5
/**
 * How many more frames the guide may drop than a list of empty rows. The first rows, uncached texts and garbage collection each drop one now
 * and then. Rows that render too slowly drop one each, and 80 scroll past.
 */
const maxExtraDroppedFrames = 6

/** Test data: Marivel with a thousand places. */
function crowdedPark() {
  const venueId = 'ZANO_MV'
  const baseUrls = { platform: baseUrl, shop: '' }
  process.env.MANY_PLACES = '1'
  const { content: pois } = points(venueId, baseUrls)
  delete process.env.MANY_PLACES
  const { events = [], schedules = [] } = eventCalendar(venueId, baseUrls)
  const withShows = events.map((event) => ({ ...event, schedules: schedules.filter(({ eventId }) => eventId === event.id) }))
  return { pois, events: withShows, config: { groupBy: 'displayCategories.label' } }
}

export const buildGuidePage = () =>
  buildPage('guide', {
    'src/park.json': JSON.stringify(crowdedPark()),
    'src/index.tsx': `
      import '../global.css'
      import { registerRootComponent } from 'expo'
      import { GuideSpeed } from '${resolve('e2e/gallery/GuideSpeed')}'
      import park from './park.json'
      registerRootComponent(() => <GuideSpeed park={park} />)`,
  })

/** Scrolls for 5 seconds at 1,500 px per second, and returns how many of the 300 frames were dropped. */
const countDroppedFrames = `new Promise((resolve) => {
  const list = [...document.querySelectorAll('div')].find((element) => element.scrollHeight > 50000 && element.clientHeight < 900)
  let start, last, dropped = 0
  requestAnimationFrame(function frame(time) {
    start ??= time
    dropped += last ? Math.max(0, Math.round((time - last) / (1000 / 60)) - 1) : 0
    last = time
    list.scrollTop = (time - start) * 1.5
    if (time - start < 5000) requestAnimationFrame(frame)
    else resolve(dropped)
  })
})`

async function visit<Result>(browser: Browser, name: string, measure: (page: Page) => Promise<Result>, slowdown: number) {
  const context = await browser.newContext({ baseURL: baseUrl, viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await page.goto(`/guide/index.html#${name}`)
  await page.getByText('ready').waitFor({ state: 'attached' })
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const result = await measure(page)
  await context.close()
  return result
}

/** Whether a guide with a thousand places responds quickly, and scrolls as smoothly as a list of empty rows. */
export async function measureGuide(browser: Browser, slowdown: number): Promise<boolean> {
  const choices = await visit(browser, 'choices', (page) => page.evaluate<Record<string, number>>('measureChoices()'), slowdown)
  const dropped = { guide: [] as number[], rows: [] as number[] }
  // alternating, so that other load on the machine affects both
  for (let round = 0; round < rounds; round++) {
    for (const name of ['rows', 'guide'] as const) {
      dropped[name].push(await visit(browser, name, (page) => page.evaluate<number>(countDroppedFrames), slowdown))
    }
  }

  console.table(Object.fromEntries(Object.entries(choices).map(([choice, ms]) => [choice, { 'new groups (ms)': Number(ms.toFixed(1)) }])))
  const [guide, rows] = [median(dropped.guide), median(dropped.rows)]
  const slowest = Math.max(...Object.values(choices))
  console.log(`A choice among 1,000 places takes up to ${slowest.toFixed(1)} ms; the limit is ${maxGroupingMs} ms.`)
  console.log(`Scrolling them drops ${guide} of 300 frames, empty rows drop ${rows}; the limit is ${maxExtraDroppedFrames} more.`)
  return slowest <= maxGroupingMs && guide <= rows + maxExtraDroppedFrames
}
