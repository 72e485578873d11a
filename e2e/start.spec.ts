import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { baseUrl } from '../services/settings'
import { expect, hold, test } from './fixtures'

/** Returns each text with the vertical positions of its lines. */
const linesOf = (page: Page) =>
  page.locator('[dir=auto]:visible:not([inert] *)').evaluateAll((texts) =>
    texts.map((text) => {
      const range = document.createRange()
      range.selectNodeContents(text)
      const heights = [...range.getClientRects()].map(({ top, height }) => Math.round(top + height / 2))
      return [text.textContent, ...new Set(heights)].join(' ')
    }),
  )

for (const { guest, isNewGuest, firstButton, lastButton } of [
  { guest: 'a new guest', isNewGuest: true, firstButton: 'Quick Start', lastButton: 'Quick Start' },
  // Shadrel is an event venue, which is listed only after the platform has responded
  { guest: 'a returning guest', isNewGuest: false, firstButton: 'Cindora', lastButton: 'Shadrel' },
]) {
  test.describe(() => {
    test.use({ isNewGuest })

    test(`for ${guest} on a slow network, paints the brand immediately and moves no text when fonts load`, async ({ page }) => {
      const releaseFonts = await hold(page, /\.ttf$/)
      const releaseFiles = await hold(page, /\.(js|css)$/)
      await page.goto('/', { waitUntil: 'commit' })
      await expect.poll(() => page.evaluate(() => performance.getEntriesByName('first-contentful-paint').length)).toBe(1)

      releaseFiles()
      await expect(page.getByRole('button', { name: firstButton })).toBeVisible()
      await expect(page.locator('#splash')).toBeHidden()
      await expect(page.getByRole('button', { name: lastButton })).toBeVisible()
      const lines = await linesOf(page)
      releaseFonts()
      await page.evaluate(() => document.fonts.ready.then(() => {}))
      // more texts may have appeared since then
      expect(await linesOf(page)).toEqual(expect.arrayContaining(lines))
    })
  })
}

test('shows the app in a phone frame on desktop, at the opened URL', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 700 })
  await page.goto('/venue?a=1')
  const phone = page.frameLocator('iframe')
  await expect(phone.getByRole('button', { name: 'Cindora' })).toBeVisible()
  expect(await phone.locator('html').evaluate(() => [innerWidth, innerHeight])).toEqual([390, 844])
  expect(await phone.locator('html').evaluate(() => location.pathname + location.search)).toBe('/venue?a=1')

  await phone.getByRole('button', { name: 'Cindora' }).click()
  await expect(phone.getByRole('button', { name: 'Home Tab Button' })).toBeVisible()

  // the app's document is white: under dark screens, no white may show at the corners of the frame
  await phone.locator('body').evaluate((body) => {
    const screens = Object.assign(document.createElement('div'), {
      style: 'position: fixed; inset: 0; background: #000; will-change: transform',
    })
    body.replaceChildren(screens)
  })
  const { x, y, width } = (await page.locator('iframe').boundingBox())!
  const corner = await page.screenshot({ clip: { x: x + width - 35, y: y + 5, width: 30, height: 30 } })
  expect(Math.max(...(await sharp(corner).removeAlpha().stats()).channels.map(({ max }) => max))).toBeLessThan(30)
})

test('starts inside a frame on another site', async ({ page, errors }) => {
  // a real page under another host, because browsers do not let a mocked page embed a local address
  await page.goto(new URL('/faults', baseUrl.replace('127.0.0.1', 'localhost')).href)
  await page.evaluate((src) => document.body.append(Object.assign(document.createElement('iframe'), { src })), baseUrl)
  const app = page.frameLocator('iframe')
  await expect(app.getByRole('button', { name: 'Quick Start' })).toBeVisible()

  // storage is blocked there
  expect(errors.filter((error) => !error.includes('SecurityError'))).toEqual([])
  errors.length = 0
})
