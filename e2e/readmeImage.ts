import { join } from 'node:path'
import { type Browser, chromium } from '@playwright/test'
import sharp from 'sharp'
import { launchOptionsFor } from '../scripts/chromium'
import { parkOf } from '../services/data/parks/parkOf'
import { hills } from '../services/page'
import { startPlatform } from '../services/platform'
import { baseUrl } from '../services/settings'
import { enterPark, skipOnboarding } from './fixtures'

// Renders the image at the top of the README: four home screens of the built app. After a change to them, run
// `npm run build && npx tsx e2e/readmeImage.ts`, look at the image, and commit it.
const file = join(__dirname, '../art/homes.webp')
const parks = { Aquenza: 'ZANO_AQ', Ombrey: 'ZANO_OB', Cindora: 'ZANO_CR', Shadrel: 'ZANO_CR_SD' }

/** The width of a README on its web page. All sizes are in px. */
const width = 900
const gap = 24
const density = 2
const phone = { width: 390, height: 844 }
const scale = (width - 5 * gap) / 4 / phone.width

/** Takes a screenshot of a park's home screen in its final size, which keeps text sharp. */
async function screenshotOf(browser: Browser, name: string, venueId: string) {
  const context = await browser.newContext({
    baseURL: baseUrl,
    viewport: phone,
    deviceScaleFactor: density * scale,
    timezoneId: parkOf(venueId)?.timeZone,
    reducedMotion: 'reduce',
  })
  await context.addInitScript(skipOnboarding)
  // without a network, the app would show that it is offline
  await context.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: true }))
  const page = await context.newPage()
  // keeps content out of the rounded corners
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 20, bottom: 8 } })

  await enterPark(page, name)
  await page
    .getByText(/ [AP]M$/)
    .first()
    .waitFor()
  await page.waitForLoadState('networkidle')
  // images fade in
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

async function renderImage() {
  const platform = await startPlatform(0)
  const browser = await chromium.launch(launchOptionsFor(platform.origin))
  const screenshots: string[] = []
  for (const [name, venueId] of Object.entries(parks)) screenshots.push(await screenshotOf(browser, name, venueId))

  const page = await browser.newPage({ viewport: { width, height: width }, deviceScaleFactor: density })
  await page.setContent(`<style>${style}</style><main>${hills}${screenshots.join('')}</main>`)
  const pixels = await page.locator('main').screenshot({ omitBackground: true })
  await sharp(pixels).webp({ quality: 90, smartSubsample: true, effort: 6 }).toFile(file)
  await browser.close()
  platform.stop()
}

renderImage()
