import type { Page } from '@playwright/test'
import { enterPark, expect, setPlatformResponse, signInAsMara, test } from './fixtures'

/** Expects images and opening hours on the home screen, and the park's address on the screen that "Hours" opens. */
async function expectContent(page: Page) {
  const message = page.getByRole('button', { name: 'A free refill for you' })
  await expect(message.locator('img')).not.toHaveJSProperty('naturalWidth', 0)
  await expect(page.getByRole('button', { name: /^Park .*Evening parade/ })).toBeVisible()
  await page.getByRole('button', { name: 'Hours' }).click()
  await expect(page.getByText('1 Lantern Road')).toBeVisible()
}

test('keeps opening hours, images and address when the platform fails', async ({ page, platform, errors }) => {
  await enterPark(page, 'Cindora')
  await expectContent(page)

  await setPlatformResponse(page, platform, '500')
  await enterPark(page, 'Cindora')
  await expectContent(page)
  await setPlatformResponse(page, platform, 'normal')
  errors.length = 0
})

test('stays signed in when the network is lost during a token refresh, until the guest signs out', async ({
  page,
  context,
  platform,
  errors,
}) => {
  const signIn = page.getByRole('button', { name: 'Sign up / Log in' })
  const signOut = page.getByRole('button', { name: 'Log out' })
  const openProfile = () => page.getByRole('button', { name: 'Profile Tab Button' }).click()

  await enterPark(page, 'Cindora')
  await signInAsMara(page)

  await setPlatformResponse(page, platform, '401', '/api')
  await setPlatformResponse(page, platform, 'silence', '/oauth/token')
  const refresh = page.waitForRequest('**/oauth/token')
  await enterPark(page, 'Cindora')
  await refresh
  await context.setOffline(true)
  await openProfile()
  await expect(signOut).toBeVisible()
  await setPlatformResponse(page, platform, 'normal')
  await context.setOffline(false)
  await expect(page.getByText('Welcome, Mara')).toBeVisible()
  errors.length = 0

  await signOut.click()
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click()
  await expect(signIn).toBeVisible()
  await enterPark(page, 'Cindora')
  await openProfile()
  await expect(signIn).toBeVisible()
  await expect(page.getByText('Welcome')).toBeHidden()
})
