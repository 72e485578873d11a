import type { Page } from '@playwright/test'
import { expect, test } from './journey'

async function enterCindora(page: Page) {
  await page.goto('/')
  const start = page.getByRole('button', { name: 'Start' })
  const cindora = page.getByRole('button', { name: 'Cindora' })
  await start.or(cindora).waitFor()
  if (await start.isVisible()) await start.click()
  await cindora.click()
  await expect(page.getByRole('heading', { name: 'Cindora' })).toBeVisible()
}

const pictures = (page: Page) => page.getByRole('listitem').locator('img')

test('what was seen once is there without the platform: address, cards and pictures', async ({ page, platform, errors }) => {
  const answer = (how: string) => page.request.post(`${platform.origin}/faults`, { form: { path: '/', answer: how } })
  await enterCindora(page)
  await expect(page.getByText('1 Lantern Road')).toBeVisible()
  await expect(pictures(page)).toHaveCount(2)
  const cards = await page.getByRole('listitem').allTextContents()

  await answer('500')
  await enterCindora(page)
  await expect(page.getByText('1 Lantern Road')).toBeVisible()
  await expect(pictures(page)).toHaveCount(2)
  expect(await page.getByRole('listitem').allTextContents()).toEqual(cards)
  await answer('normal')
  errors.length = 0
})

test('an account stays signed in when the network goes in the middle of a refresh, until the guest signs out', async ({
  page,
  context,
  platform,
  errors,
}) => {
  const answer = (path: string, how: string) => page.request.post(`${platform.origin}/faults`, { form: { path, answer: how } })
  await enterCindora(page)
  const opening = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'Sign up / Log in' }).click()
  const signIn = await opening
  await signIn.getByRole('button', { name: 'mara@example.org' }).click()
  await expect(page.getByText('Welcome, Mara')).toBeVisible()

  await answer('/api', '401')
  await answer('/oauth/token', 'silence')
  const refresh = page.waitForRequest('**/oauth/token')
  await enterCindora(page)
  await refresh
  await context.setOffline(true)
  await expect(page.getByRole('alert')).toContainText('You are offline')
  await answer('/', 'normal')
  await context.setOffline(false)
  await expect(page.getByRole('alert')).toBeHidden()
  await expect(page.getByText('Welcome, Mara')).toBeVisible()
  errors.length = 0

  await page.getByRole('button', { name: 'Log out' }).click()
  await expect(page.getByRole('button', { name: 'Sign up / Log in' })).toBeVisible()
  await enterCindora(page)
  await expect(page.getByText('1 Lantern Road')).toBeVisible()
  await expect(page.getByText('Welcome')).toBeHidden()
})
