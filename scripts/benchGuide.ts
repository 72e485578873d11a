import { resolve } from 'node:path'
import type { Browser, Page } from '@playwright/test'
import { eventCalendar } from '../services/data/events'
import { points } from '../services/data/points'
import { baseUrl } from '../services/settings'
import { buildPage } from './benchPage'
import { median } from './median'

// Everything here is measured without CPU slowdown, because the results would vary much more with it.

/** How long the guide may take to group its places after the guest has chosen a tab, a filter or a sort order. */
const maxGroupingMs = 2
const rounds = 5
/** How much more work it may be to scroll the guide than a list of empty rows. It takes about 1.4 times the work. */
const maxScrollingWork = 1.6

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

/** Scrolls for 5 seconds at 1,500 px per second. */
const scrollDown = `new Promise((resolve) => {
  const list = [...document.querySelectorAll('div')].find((element) => element.scrollHeight > 50000 && element.clientHeight < 900)
  let start
  requestAnimationFrame(function frame(time) {
    start ??= time
    list.scrollTop = (time - start) * 1.5
    if (time - start < 5000) requestAnimationFrame(frame)
    else resolve()
  })
})`

async function visit<Result>(browser: Browser, name: string, measure: (page: Page) => Promise<Result>) {
  const context = await browser.newContext({ baseURL: baseUrl, viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await page.goto(`/guide/index.html#${name}`)
  await page.getByText('ready').waitFor({ state: 'attached' })
  const result = await measure(page)
  await context.close()
  return result
}

/** Returns how many seconds the page was busy while it scrolled. */
async function measureScrolling(page: Page) {
  const session = await page.context().newCDPSession(page)
  const busySeconds = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN
  }
  await session.send('Performance.enable')
  const before = await busySeconds()
  await page.evaluate(scrollDown)
  return (await busySeconds()) - before
}

/** Whether a guide with a thousand places responds quickly, and scrolls with little more work than a list of empty rows. */
export async function measureGuide(browser: Browser): Promise<boolean> {
  const choices = await visit(browser, 'choices', (page) => page.evaluate<Record<string, number>>('measureChoices()'))
  const busySeconds: Record<'guide' | 'rows', number[]> = { guide: [], rows: [] }
  // alternating, so that other load on the machine affects both
  for (let round = 0; round < rounds; round++) {
    for (const name of ['rows', 'guide'] as const) {
      busySeconds[name].push(await visit(browser, name, measureScrolling))
    }
  }

  console.table(Object.fromEntries(Object.entries(choices).map(([choice, ms]) => [choice, { 'new groups (ms)': Number(ms.toFixed(1)) }])))
  const scrollingWork = median(busySeconds.guide) / median(busySeconds.rows)
  const slowest = Math.max(...Object.values(choices))
  console.log(`A choice among 1,000 places takes up to ${slowest.toFixed(1)} ms; the limit is ${maxGroupingMs} ms.`)
  console.log(`Scrolling takes ${scrollingWork.toFixed(2)} times the work of empty rows; the limit is ${maxScrollingWork}.`)
  return slowest <= maxGroupingMs && scrollingWork <= maxScrollingWork
}
