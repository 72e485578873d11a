import { join } from 'node:path'
import { type Browser, chromium } from '@playwright/test'
import sharp from 'sharp'
import { enterPark, skipOnboarding } from '../e2e/fixtures'
import { parkOf } from '../services/data/parks/parkOf'
import { hills } from '../services/page'
import { startPlatform } from '../services/platform'
import { baseUrl } from '../services/settings'
import { launchOptionsFor } from './chromium'

// The picture that the README begins with: four homes of the built app, from day to night. After a change there run
// `npm run build && npx tsx scripts/homes.ts`, look at it, and commit it.
const picture = join(__dirname, '../art/homes.webp')
const parks = { Aquenza: 'ZANO_AQ', Ombrey: 'ZANO_OB', Cindora: 'ZANO_CR', Shadrel: 'ZANO_CR_SD' }

/** In points, as wide as a README is shown. */
const width = 900
const gap = 24
const density = 2
const phone = { width: 390, height: 844 }
const scale = (width - 5 * gap) / 4 / phone.width

/** Drawn in the size that it has in the picture, so that its letters stay sharp. */
async function drawHome(browser: Browser, name: string, venueId: string) {
  const context = await browser.newContext({
    baseURL: baseUrl,
    viewport: phone,
    deviceScaleFactor: density * scale,
    timezoneId: parkOf(venueId)?.timeZone,
    reducedMotion: 'reduce',
  })
  await context.addInitScript(skipOnboarding)
  // else homes on a machine without a network would say that they are offline
  await context.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: true }))
  const page = await context.newPage()
  // room for the corners
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 20, bottom: 8 } })

  await enterPark(page, name)
  await page
    .getByText(/ [AP]M$/)
    .first()
    .waitFor()
  await page.waitForLoadState('networkidle')
  // pictures fade in
  await page.waitForTimeout(2000)
  const pixels = await page.screenshot()
  await context.close()
  return `<img src="data:image/png;base64,${pixels.toString('base64')}">`
}

const style = `
  body { margin: 0 }
  main { position: relative; display: flex; gap: ${gap}px; padding: ${gap}px; overflow: hidden; border-radius: 24px; background: linear-gradient(#0f4658, #4d8c8f) }
  .hills { position: absolute; bottom: 0; left: 0; width: 100%; height: 45%; fill: #04202f; fill-opacity: .3 }
  img { position: relative; width: ${phone.width * scale}px; border-radius: 22px; box-shadow: 0 0 0 5px #0b0d12, 0 12px 32px #0006 }`

async function draw() {
  const platform = await startPlatform(0)
  const browser = await chromium.launch(launchOptionsFor(platform.origin))
  const homes: string[] = []
  for (const [name, venueId] of Object.entries(parks)) homes.push(await drawHome(browser, name, venueId))

  const page = await browser.newPage({ viewport: { width, height: width }, deviceScaleFactor: density })
  await page.setContent(`<style>${style}</style><main>${hills}${homes.join('')}</main>`)
  const pixels = await page.locator('main').screenshot({ omitBackground: true })
  await sharp(pixels).webp({ quality: 90, smartSubsample: true, effort: 6 }).toFile(picture)
  await browser.close()
  platform.stop()
}

draw()
