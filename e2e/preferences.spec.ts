import type { Page } from '@playwright/test'
import { findVisualFaults } from './findVisualFaults'
import { enterPark, expect, setPlatformResponse, signInAsMara, test } from './fixtures'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function signOut(page: Page) {
  await button(page, 'Log out').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click()
  await expect(button(page, 'Sign up / Log in')).toBeVisible()
}

test('keeps the answers of two accounts on one phone apart, even if the questions fail to load', async ({ page, platform, errors }) => {
  const sentTags: unknown[] = []
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/v1/tags/')) sentTags.push(request.postDataJSON())
  })
  const option = (name: string) => page.getByTestId('preference-answer-item').filter({ hasText: name })
  const savedAnswer = (text: string) => page.getByText(text, { exact: true })

  await enterPark(page, 'Cindora')
  await signInAsMara(page)
  await button(page, 'PREFERENCES').click()
  await expect(savedAnswer('Calm')).toBeVisible()
  await button(page, 'Back').click()
  await signOut(page)

  await setPlatformResponse(page, platform, '500', '/v1/screen-flows')
  const opening = page.waitForEvent('popup')
  await button(page, 'Sign up / Log in').click()
  await (await opening).getByRole('button', { name: 'noor@example.org' }).click()
  await expect(page.getByText('Welcome, Noor')).toBeVisible()
  // without earlier answers, the questions open immediately
  await button(page, 'PREFERENCES').click()
  await expect(option('Calm')).toHaveAttribute('aria-current', 'false')
  await option('Wild').click()
  await button(page, 'Save').click()
  await expect(option('Wild')).toBeHidden()
  await expect(savedAnswer('Wild')).toBeVisible()
  expect(sentTags).toEqual([[{ tagKey: 'thrill', tagValue: 'wild', venueId: 'ZANO_CR' }]])

  await setPlatformResponse(page, platform, 'normal', '/v1/screen-flows')
  await button(page, 'Back').click()
  await signOut(page)
  await signInAsMara(page)
  await button(page, 'PREFERENCES').click()
  await expect(savedAnswer('Calm')).toBeVisible()
  await expect(savedAnswer('Wild')).toBeHidden()
  errors.length = 0
})

test("the profile's icons keep their size, and its tiles stay readable, at twice the font size", async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 844 })
  await enterPark(page, 'Cindora')
  await page.addStyleTag({ content: 'html { font-size: 32px }' })
  await button(page, 'Profile Tab Button').click()
  const benefits = page.getByTestId('profileScreenLoggedOut').locator('svg[width="24"]')
  await expect(benefits.first()).toBeVisible()
  const widths = async () => Promise.all((await benefits.all()).map(async (icon) => (await icon.boundingBox())?.width))
  expect(new Set(await widths())).toEqual(new Set([24]))

  await signInAsMara(page)
  const faults = await page.evaluate(findVisualFaults, {})
  expect(faults.filter((fault) => /TICKETS|PREFERENCES/.test(fault))).toEqual([])
})
