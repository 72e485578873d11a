import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { clickUntil, enterPark, expect, setGuestLocation, setPlatformResponse, test } from './fixtures'

/** Reads a QR code like the scanner at a gate. */
async function readCode(screenshot: Buffer) {
  const wasmBinary = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm')) as unknown as ArrayBuffer
  prepareZXingModule({ overrides: { wasmBinary } })
  const [code] = await readBarcodes(screenshot, { formats: ['QRCode'] })
  return code?.text ?? ''
}

const buttonClicker = (page: Page) => (name: string) => page.getByRole('button', { name, exact: true }).click()

/** Enters a park with a virtual queue, signs in, buys two passes and stays in the shop. */
async function buyTwoPasses(page: Page) {
  const press = buttonClicker(page)
  await setGuestLocation(page, 'Cindora')
  await enterPark(page, 'Cindora')
  const opening = page.waitForEvent('popup')
  await press('Log in to use Rize Zurir')
  const signIn = await opening
  // a new account: with passes from another test, the app would not open the shop
  await signIn.getByLabel('Your e-mail address').fill(`${randomUUID()}@example.org`)
  await signIn.getByRole('button', { name: 'Continue' }).click()
  await press('Skip the queue and ride more.')
  const shop = page.frameLocator('iframe')
  await shop.getByLabel('How many?').selectOption('2')
  await shop.getByRole('button', { name: 'Buy' }).click()
  await expect(shop.getByRole('status')).toBeVisible()
  return shop
}

test('guests buy passes, reserve a ride, swap it for another, and use their code at the gate', async ({ page, platform }) => {
  test.slow()
  // to skip the time until the app polls again
  await page.clock.install()
  const press = buttonClicker(page)
  await buyTwoPasses(page)
  await press('Back')
  await page.getByRole('button', { name: 'You have 2 passes ready to use.' }).click()
  await page.getByRole('checkbox', { name: 'Day pass 2' }).click()
  await press('Activate now')

  await press('Choose a Ride')
  const reserve = async (ride: string) => {
    await page.getByText(ride).click()
    await clickUntil(page.getByRole('button', { name: 'Reserve a time' }), page.getByRole('button', { name: 'Reserve', exact: true }))
    await press('Reserve')
  }
  await reserve('Ember Run')
  await page.getByText('Ready in', { exact: true }).waitFor()
  await press('Back')
  await reserve('Cloud Swing')
  await page.getByRole('checkbox', { name: 'Ember Run' }).click()
  await press('Swap')

  await page.getByText('Expires in').waitFor()
  const code = page.getByRole('img', { name: 'QR code' })
  // must appear without waiting for the next poll, which can be 15 seconds later
  await expect(code).toBeVisible({ timeout: 10_000 })
  await expect(code.locator('img')).not.toHaveJSProperty('naturalWidth', 0)
  const gate = await page.request.post(`${platform.origin}/gate/cindora/cr-swing`, {
    form: { code: await readCode(await page.screenshot()) },
  })
  expect(await gate.text()).toContain('Let in: 2')
  await page.clock.fastForward(15_000)
  await expect(code).toBeHidden()
  await expect(page.getByText('The Big Wheel')).toBeVisible()
})

test('shows the reservation even if the response to it was lost', async ({ page, platform, errors }) => {
  test.slow()
  const press = buttonClicker(page)
  await buyTwoPasses(page)
  await press('Back')
  await page.getByRole('button', { name: 'You have 2 passes ready to use.' }).click()
  await press('Activate now')
  await press('Choose a Ride')
  await page.getByText('Ember Run').click()
  await press('Reserve a time')

  const queue = '/queue/cindora/v2'
  await setPlatformResponse(page, platform, 'lost', `${queue}/attractions/ember/reserve`)
  await setPlatformResponse(page, platform, '500', `${queue}/reservations`)
  await press('Reserve')
  await expect(page.getByRole('button', { name: 'Reserve', exact: true })).toHaveAttribute('aria-busy', 'true')
  await setPlatformResponse(page, platform, 'normal', `${queue}/reservations`)
  await expect(page.getByText('Your Reservation')).toBeVisible()
  await expect(page.getByText('Ready in', { exact: true })).toBeVisible()
  errors.length = 0
})

test('the wallet links passes to their activation and to the rides, and single rides to their code', async ({ page }) => {
  test.slow()
  const press = buttonClicker(page)
  const openCard = async (name: string) => {
    await press('Profile Tab Button')
    await press('MY TICKETS')
    await page.getByRole('tab', { name: 'Entitlements' }).click()
    await page.getByRole('button', { name }).first().click()
  }
  const shop = await buyTwoPasses(page)
  await shop.getByRole('button', { name: 'Ember Run' }).click()
  await press('Back')

  await openCard('Rize Zurir day pass')
  await page.getByRole('button', { name: 'Activate Passes' }).first().click()
  await page.getByRole('checkbox', { name: 'Day pass 2' }).click()
  await press('Activate now')
  await expect(page.getByText('RIZE ZURIR ACTIVE')).toBeVisible()

  await openCard('Active Rize Zurir 2 Guests')
  await page.getByRole('button', { name: 'Choose a Ride' }).first().click()
  await expect(page.getByText('Cloud Swing')).toBeVisible()

  await openCard('Ember Run, once')
  await press('View reservation')
  await expect(page.getByText('Your Reservation')).toBeVisible()
  await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible()
  await press('Back')
  await expect(page.getByText('RIZE ZURIR ACTIVE')).toBeVisible()
})
