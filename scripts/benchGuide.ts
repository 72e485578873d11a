import { resolve } from 'node:path'
import type { Browser, CDPSession, Page } from '@playwright/test'
import { eventCalendar } from '../services/data/events'
import { points } from '../services/data/points'
import { baseUrl } from '../services/settings'
import { buildPage } from './benchPage'
import { median } from './median'

/**
 * How long the guide may take to group its places after the guest has chosen a tab, a filter or a sort order. It is measured without CPU
 * slowdown: such short times vary by half with it.
 */
const maxGroupingMs = 2
const rounds = 5
/**
 * How much more work it may be to scroll the guide than a list of empty rows. The number of dropped frames is only printed: on a machine that
 * is a third slower, it jumps from a few to over a hundred.
 */
const maxScrollingWork = 1.5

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
      import { GuideSpeed } from '${resolve('libs/guide/testing/GuideSpeed')}'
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

type Measure<Result> = (page: Page, session: CDPSession) => Promise<Result>

async function visit<Result>(browser: Browser, name: string, measure: Measure<Result>, slowdown: number) {
  const context = await browser.newContext({ baseURL: baseUrl, viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await page.goto(`/guide/index.html#${name}`)
  await page.getByText('ready').waitFor({ state: 'attached' })
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const result = await measure(page, session)
  await context.close()
  return result
}

async function scroll(page: Page, session: CDPSession) {
  const busySeconds = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN
  }
  await session.send('Performance.enable')
  const before = await busySeconds()
  const droppedFrames = await page.evaluate<number>(countDroppedFrames)
  return { droppedFrames, busySeconds: (await busySeconds()) - before }
}

/** Whether a guide with a thousand places responds quickly, and scrolls with little more work than a list of empty rows. */
export async function measureGuide(browser: Browser, slowdown: number): Promise<boolean> {
  const choices = await visit(browser, 'choices', (page) => page.evaluate<Record<string, number>>('measureChoices()'), 1)
  const scrolls: Record<'guide' | 'rows', Awaited<ReturnType<typeof scroll>>[]> = { guide: [], rows: [] }
  // alternating, so that other load on the machine affects both
  for (let round = 0; round < rounds; round++) {
    for (const name of ['rows', 'guide'] as const) {
      scrolls[name].push(await visit(browser, name, scroll, slowdown))
    }
  }

  console.table(Object.fromEntries(Object.entries(choices).map(([choice, ms]) => [choice, { 'new groups (ms)': Number(ms.toFixed(1)) }])))
  const medianOf = (value: 'busySeconds' | 'droppedFrames', name: 'guide' | 'rows') => median(scrolls[name].map((result) => result[value]))
  const scrollingWork = medianOf('busySeconds', 'guide') / medianOf('busySeconds', 'rows')
  const slowest = Math.max(...Object.values(choices))
  console.log(`A choice among 1,000 places takes up to ${slowest.toFixed(1)} ms without CPU slowdown; the limit is ${maxGroupingMs} ms.`)
  console.log(`Scrolling takes ${scrollingWork.toFixed(2)} times the work of empty rows; the limit is ${maxScrollingWork}.`)
  console.log(`It drops ${medianOf('droppedFrames', 'guide')} of 300 frames, empty rows drop ${medianOf('droppedFrames', 'rows')}.`)
  return slowest <= maxGroupingMs && scrollingWork <= maxScrollingWork
}
