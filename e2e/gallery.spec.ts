import { readFile } from 'node:fs/promises'
import type { Locator, Page } from '@playwright/test'
import { findVisualFaults } from './findVisualFaults'
import { expect, test } from './fixtures'
import { buildGallery } from './galleryPage'

/** Low-contrast colours that the customer has chosen. */
const acceptedColours = [
  '255,255,255 on 240,180,41', // main button
  '240,180,41 on 255,255,255', // selected tab
  '255,255,255 on 255,210,128', // expiry of a message
  '186,186,186 on 255,255,255', // inactive button
  '225,25,58 on 4,25,68', // errors in dark brands
  '34,168,98 on 255,255,255', // time of an event that is on now
]

/** Opens the layer, checks it and closes it. Expects the focus to return to the button that opened it. */
async function checkLayer(page: Page, layer: string, close: (dialog: Locator) => Promise<unknown>) {
  const opener = page.getByRole('button', { name: layer, exact: true })
  const dialog = page.getByRole('dialog')
  await opener.click()
  await expect(dialog).toBeVisible()
  // poll, because the layer may still be moving in
  await expect.poll(() => page.evaluate(findVisualFaults, { accepted: acceptedColours })).toEqual([])
  await close(dialog)
  await expect(dialog).toBeHidden()
  await expect(opener).toBeFocused()
}

const image = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><path d="M0 0h9v9z"/></svg>'

test.beforeEach(async ({ page }) => {
  const html = await buildGallery()
  await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: html }))
  await page.route('http://platform.test/**', (route) => route.fulfill({ contentType: 'image/svg+xml', body: image }))
  // a development build connects to its server
  await page.routeWebSocket('**', () => {})
})

/** Each brand has its own host, because the page would not reload if only the hash changed. */
const openGallery = (page: Page, brand: string, part = '') => page.goto(`http://${brand}.test/#${brand}/${part}`)

test("a park's name, menus and tabs are readable in its colours", async ({ page }) => {
  for (const park of ['cindora', 'shadrel', 'marivel', 'whimsel', 'aquenza', 'ombrey', 'korrabin']) {
    await openGallery(page, park)
    await expect(page.getByText('My Plan')).toBeVisible()
    await expect(page.getByRole('button')).toBeVisible()
    // less contrast than for other screens, because the colours are those of the parks' brands
    expect(await page.evaluate(findVisualFaults, { ratio: 2 })).toEqual([])
  }
})

test('all shared components are readable in a light and a dark brand, and all layers can be closed', async ({ page }) => {
  for (const brand of ['day', 'night']) {
    await openGallery(page, brand)
    await expect(page.getByRole('progressbar').first()).toBeVisible()
    await page.evaluate(() => document.fonts.ready)
    expect(await page.evaluate(findVisualFaults, { accepted: acceptedColours })).toEqual([])

    await page.getByRole('button', { name: 'Toast' }).click()
    await expect(page.getByText('Photo uploaded')).toBeVisible()
    expect(await page.evaluate(findVisualFaults, { accepted: acceptedColours })).toEqual([])

    await checkLayer(page, 'Dialog', (dialog) => dialog.getByRole('button', { name: 'Close' }).click())
    await checkLayer(page, 'Sheet', () => page.keyboard.press('Escape'))
    await checkLayer(page, 'Event', (dialog) => dialog.getByRole('button', { name: 'Close event detail' }).click())
  }

  await checkLayer(page, 'Sheet', (dialog) =>
    dialog
      .getByRole('button', { name: 'Close sheet' })
      .first()
      .click({ position: { x: 195, y: 100 } }),
  )
  await checkLayer(page, 'Sheet', async (dialog) => {
    const handle = dialog.getByRole('button', { name: 'Close sheet' }).last()
    // `hover` waits until the handle stops moving
    await handle.hover()
    const { x, y } = (await handle.boundingBox())!
    await page.mouse.down()
    await page.mouse.move(x, y + 40, { steps: 5 })
    await page.waitForTimeout(100)
    await page.mouse.move(x, y + 41)
    await page.mouse.up()
    // after a short, slow drag, the sheet has moved back
    await handle.hover()
    await page.mouse.down()
    await page.mouse.move(x, y + 200, { steps: 5 })
    await page.mouse.up()
  })
  await checkLayer(page, 'Sheet', async () => {
    // Tab moves through the sheet only, not through the screen behind it
    for (let step = 0; step < 8; step++) {
      await page.keyboard.press('Tab')
      await expect(page.locator(':focus:not(dialog, dialog *)')).toHaveCount(0)
    }
    await page.keyboard.press('Escape')
  })
})

test('downloads a calendar file for an event', async ({ page }) => {
  await openGallery(page, 'day')
  await page.getByRole('button', { name: 'Add to my calendar' }).click()
  const saving = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Add to iCal' }).click()
  const file = await saving
  expect(file.suggestedFilename()).toBe('evening-parade.ics')
  expect(await readFile(await file.path(), 'utf8')).toMatch(/^BEGIN:VCALENDAR\r\n.*SUMMARY:Evening Parade\r\n.*END:VCALENDAR$/s)
  await expect(page.getByRole('button', { name: 'Add to iCal' })).toBeHidden()
})

/** Checks the list, and then each sheet. `opener` and `closer` are the names of the buttons that open and close it. */
async function checkGuide(page: Page, sheets: [opener: string, closer: string][]) {
  const check = async () => {
    const faults = await page.evaluate(findVisualFaults, {})
    // on a phone, the tabs continue beyond the edge of the screen
    expect.soft(faults.filter((fault) => !/^cut off: (Shops|Services)$/.test(fault))).toEqual([])
  }
  await expect(page.getByRole('button', { name: 'Open Cloudrunner' })).toBeVisible()
  await check()
  for (const [opener, closer] of sheets) {
    await page.getByRole('button', { name: opener, exact: true }).click()
    await page.waitForTimeout(400)
    await check()
    await page.getByRole('button', { name: closer, exact: true }).click()
    await expect(page.getByRole('dialog')).toBeHidden()
  }
}

test('the park guide is readable in a dark brand and in a wide window', async ({ page }) => {
  await openGallery(page, 'night', 'guide')
  await checkGuide(page, [
    ['Filter', 'Close filter sheet'],
    ['Sort', 'Close sort sheet'],
    ['Open Cloudrunner', 'Close'],
  ])
  await page.setViewportSize({ width: 1200, height: 800 })
  await openGallery(page, 'marivel', 'guide')
  await checkGuide(page, [['Open Cloudrunner', 'Close']])
  const [left, right] = await Promise.all(['Breeze Tower', 'Cloudrunner'].map((name) => page.getByLabel(`Open ${name}`).boundingBox()))
  expect(left!.y).toBe(right!.y)
})

test('no text in a row of the guide overlaps another at twice the font size', async ({ page }) => {
  const html = (await buildGallery()).replace('<html', '<html style="font-size: 32px"')
  await page.route('http://marivel.test/**', (route) => route.fulfill({ contentType: 'text/html', body: html }))
  await openGallery(page, 'marivel', 'guide')
  const row = page.getByRole('button', { name: 'Open Cloudrunner' })
  const boxOf = async (text: string) => (await row.getByText(text, { exact: true }).boundingBox())!
  const [title, hiddenChipCount, wait] = [await boxOf('Cloudrunner'), await boxOf('+3'), await boxOf('70 min')]
  expect(title.y + title.height).toBeLessThanOrEqual(wait.y)
  expect(hiddenChipCount.x + hiddenChipCount.width).toBeLessThanOrEqual(wait.x)
})
