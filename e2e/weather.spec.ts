import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Page } from '@playwright/test'
import { dist } from '../services/webApp'
import { enterPark, expect, signInAsMara, skipOnboarding, test } from './fixtures'

/** Adds the weather feature to the built script, because this customer's app does not use it. */
const enableWeather = (page: Page) =>
  page.route('**/static/js/web/index-*.js', async (route) => {
    const script = await readFile(join(dist, new URL(route.request().url()).pathname), 'utf8')
    const body = script.replace(/features:\[(?=['"]LOGIN)/, "features:['WEATHER',")
    await route.fulfill({ contentType: 'text/javascript', body })
  })

test('guests can read the snow report that the staff writes', async ({ page, browser, baseURL }) => {
  await enableWeather(page)
  await enterPark(page, 'Cindora')
  await signInAsMara(page)

  await page.getByRole('button', { name: 'Home Tab Button' }).click()
  await page.getByTestId('EditReportButton').click()
  const field = page.getByTestId('ReportTextInput')
  // iOS zooms in on fields with a smaller font
  await expect(field).toHaveCSS('font-size', '16px')
  await field.fill('Icy in the morning, soft at noon.')
  await page.getByTestId('SaveReportButton').click()
  await expect(page.getByTestId('MountainReportSuccessMessage')).toBeVisible()

  const guestContext = await browser.newContext({ baseURL, locale: 'en-CA', viewport: { width: 390, height: 844 } })
  const guest = await guestContext.newPage()
  await enableWeather(guest)
  await guest.addInitScript(skipOnboarding)
  await enterPark(guest, 'Cindora')
  await expect(guest.getByText('°C')).toBeVisible()
  await guest.getByText('Icy in the morning, soft at noon.').scrollIntoViewIfNeeded()
  await expect(guest.getByTestId('EditReportButton')).toBeHidden()
  await guestContext.close()
})
