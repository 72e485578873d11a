import { resolve } from 'node:path'
import type { Browser, Page } from '@playwright/test'
import { eventCalendar } from '../services/data/events'
import { points } from '../services/data/points'
import { baseUrl } from '../services/settings'
import { buildPage } from './benchPage'
import { median } from './median'

const msForGroups = 8
const rounds = 5
/**
 * Frames that the guide may lose beyond those of empty rows. The first rows that come in, a text that none had before and the engine's
 * clearing of its memory cost one now and then. Rows that take too long cost one each: eighty pass by.
 */
const fewFrames = 6

/** Marivel with a thousand places. */
function crowdedPark() {
  const venueId = 'ZANO_MV'
  const addresses = { platform: baseUrl, shop: '' }
  process.env.MANY_PLACES = '1'
  const { content: pois } = points(venueId, addresses)
  delete process.env.MANY_PLACES
  const { events = [], schedules = [] } = eventCalendar(venueId, addresses)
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

/** Five seconds at 1,500 points a second; of 300 frames those that did not come. */
const lostFrames = `new Promise((end) => {
  const list = [...document.querySelectorAll('div')].find((element) => element.scrollHeight > 50000 && element.clientHeight < 900)
  let start, last, lost = 0
  requestAnimationFrame(function frame(time) {
    start ??= time
    lost += last ? Math.max(0, Math.round((time - last) / (1000 / 60)) - 1) : 0
    last = time
    list.scrollTop = (time - start) * 1.5
    if (time - start < 5000) requestAnimationFrame(frame)
    else end(lost)
  })
})`

async function visit<Found>(browser: Browser, name: string, look: (page: Page) => Promise<Found>, slowdown: number) {
  const context = await browser.newContext({ baseURL: baseUrl, viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await page.goto(`/guide/index.html#${name}`)
  await page.getByText('ready').waitFor({ state: 'attached' })
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const found = await look(page)
  await context.close()
  return found
}

/** Whether a guide of a thousand places answers at once and scrolls as well as rows without anything in them. */
export async function measureGuide(browser: Browser, slowdown: number): Promise<boolean> {
  const choices = await visit(browser, 'choices', (page) => page.evaluate<Record<string, number>>('measureChoices()'), slowdown)
  const lost = { guide: [] as number[], rows: [] as number[] }
  // in turns, so that a busy moment of the machine meets both
  for (let round = 0; round < rounds; round++) {
    for (const name of ['rows', 'guide'] as const) {
      lost[name].push(await visit(browser, name, (page) => page.evaluate<number>(lostFrames), slowdown))
    }
  }

  console.table(Object.fromEntries(Object.entries(choices).map(([choice, ms]) => [choice, { 'new groups (ms)': Number(ms.toFixed(1)) }])))
  const [guide, rows] = [median(lost.guide), median(lost.rows)]
  const slowest = Math.max(...Object.values(choices))
  console.log(`A choice among 1,000 places takes ${slowest.toFixed(1)} ms at most; ${msForGroups} are fine.`)
  console.log(`Scrolling them loses ${guide} frames of 300, empty rows lose ${rows}; ${fewFrames} more are fine.`)
  return slowest <= msForGroups && guide <= rows + fewFrames
}
