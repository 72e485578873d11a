import { readFileSync } from 'node:fs'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { enterPark, expect, standIn, test } from './journey'

/** As the scanner at a gate sees it. */
async function readCode(picture: Buffer) {
  const wasmBinary = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm')) as unknown as ArrayBuffer
  prepareZXingModule({ overrides: { wasmBinary } })
  const [code] = await readBarcodes(picture, { formats: ['QRCode'] })
  return code?.text ?? ''
}

test('two guests buy their way past a line, swap one ride for another, and the gate lets them in', async ({ page, platform }) => {
  test.slow()
  // to pass the time until the app asks again
  await page.clock.install()
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await standIn(page, 'Cindora')
  await enterPark(page, 'Cindora')
  const opening = page.waitForEvent('popup')
  await press('Log in to use Rize Zurir')
  await (await opening).getByRole('button', { name: 'mara@example.org' }).click()

  await press('Skip the queue and ride more.')
  const shop = page.frameLocator('iframe')
  await shop.getByLabel('How many?').selectOption('2')
  await shop.getByRole('button', { name: 'Buy' }).click()
  await expect(shop.getByRole('status')).toBeVisible()
  await press('Back')
  await page.getByRole('button', { name: 'You have 2 passes ready to use.' }).click()
  await page.getByRole('checkbox', { name: 'Day pass 2' }).click()
  await press('Activate now')

  await press('Choose a Ride')
  const reserve = async (ride: string) => {
    await page.getByText(ride).click()
    await press('Reserve a time')
    await press('Reserve')
  }
  await reserve('Ember Run')
  await page.getByText('Ready in', { exact: true }).waitFor()
  await press('Back')
  await reserve('Cloud Swing')
  await page.getByRole('checkbox', { name: 'Ember Run' }).click()
  await press('Swap')

  await page.getByText('Expires in').waitFor({ timeout: 10_000 })
  const code = page.getByRole('img', { name: 'QR code' })
  await expect(code).toBeVisible({ timeout: 2000 })
  await expect(code.locator('img')).not.toHaveJSProperty('naturalWidth', 0)
  const gate = await page.request.post(`${platform.origin}/gate/cindora/cr-swing`, {
    form: { code: await readCode(await page.screenshot()) },
  })
  expect(await gate.text()).toContain('Let in: 2')
  await page.clock.fastForward(15_000)
  await expect(code).toBeHidden()
  await expect(page.getByText('The Big Wheel')).toBeVisible()
})
