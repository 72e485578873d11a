import { test as base, expect, type Page } from '@playwright/test'
import { launchOptionsFor } from '../scripts/chromium'
import { startPlatform } from '../services/platform'

export { expect }

type Platform = Awaited<ReturnType<typeof startPlatform>>

/** A guest with a new phone, and a platform that no other journey disturbs. */
export const test = base.extend<{ errors: string[] }, { platform: Platform }>({
  platform: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from the pattern what a fixture needs
    async ({}, use) => {
      const platform = await startPlatform(0)
      await use(platform)
      platform.stop()
    },
    { scope: 'worker' },
  ],
  launchOptions: [({ platform }, use) => use(launchOptionsFor(platform.origin)), { scope: 'worker' }],

  /** What the browser complained of. A journey that provokes a complaint takes it out. */
  errors: [
    async ({ page }, use) => {
      const errors: string[] = []
      page.on('pageerror', (error) => errors.push(error.message))
      page.on('console', (message) => message.type() === 'error' && errors.push(`${message.text()} ${message.location().url}`))
      await use(errors)
      expect(errors).toEqual([])
    },
    { auto: true },
  ],
})

/** Opens the app anew and leads into a park, past the welcome when it is the guest's first time. */
export async function enterPark(page: Page, name: string) {
  await page.goto('/')
  const start = page.getByRole('button', { name: 'Start' })
  const park = page.getByRole('button', { name })
  await start.or(park).waitFor()
  if (await start.isVisible()) await start.click()
  await park.click()
  await expect(page.getByRole('button', { name: 'Home Tab Button' })).toBeVisible()
}

/** What the platform does from now on with all requests under a path: the answers are those of its page `/faults`. */
export const orderAnswer = (page: Page, platform: Platform, answer: string, path = '/') =>
  page.request.post(`${platform.origin}/faults`, { form: { path, answer } })

/** The app opens from now on as if the guest were there. */
export async function standIn(page: Page, spot: string) {
  await page.goto('/stand')
  await page.getByRole('button', { name: new RegExp(`^${spot}`) }).click()
}
