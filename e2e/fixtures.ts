import { test as base, expect, type Locator, type Page } from '@playwright/test'
import { launchOptionsFor } from '../scripts/chromium'
import { startPlatform } from '../services/platform'

export { expect }

type Platform = Awaited<ReturnType<typeof startPlatform>>

/** Each test has a new browser profile. Each Playwright worker has its own local platform. */
export const test = base.extend<
  { isNewGuest: boolean; errors: string[]; onboarding: undefined; faultReset: undefined },
  { platform: Platform }
>({
  /** whether the guest is new, so that the app starts with the onboarding; by default, tests skip it */
  isNewGuest: [false, { option: true }],
  /** Skips the onboarding, unless the guest is new. */
  onboarding: [
    async ({ context, isNewGuest }, use) => {
      if (!isNewGuest) await context.addInitScript(skipOnboarding)
      await use(undefined)
    },
    { auto: true },
  ],

  platform: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright requires a destructuring pattern here
    async ({}, use) => {
      const platform = await startPlatform(0)
      await use(platform)
      platform.stop()
    },
    { scope: 'worker' },
  ],
  /** Resets simulated faults after each test. */
  faultReset: [
    async ({ platform }, use) => {
      await use(undefined)
      await fetch(`${platform.origin}/faults`, { method: 'POST', body: new URLSearchParams({ path: '/', answer: 'normal' }) })
    },
    { auto: true },
  ],
  launchOptions: [({ platform }, use) => use(launchOptionsFor(platform.origin)), { scope: 'worker' }],

  /** Errors in the browser, which fail the test. Tests that cause errors on purpose have to remove them from this list. */
  errors: [
    async ({ page }, use) => {
      const errors: string[] = []
      page.on('pageerror', (error) => errors.push(error.message))
      page.on('console', (message) => message.type() === 'error' && errors.push(`${message.text()} ${message.location().url}`))
      await use(errors)
      expect(errors).toEqual([])
      // the app may still be loading later screens: when the page closes, route handlers of those requests would fail the test
      await page.unrouteAll({ behavior: 'ignoreErrors' })
      await page.context().unrouteAll({ behavior: 'ignoreErrors' })
    },
    { auto: true },
  ],
})

/** Writes the persisted state of a guest who has completed the onboarding. */
export function skipOnboarding() {
  try {
    if (!localStorage.getItem('persist:permissions')) localStorage.setItem('persist:permissions', '{"hasOnboarded":"true"}')
  } catch {
    // frames without access to storage
  }
}

/** Delays matching requests until the returned function is called. */
export async function hold(page: Page, urls: string | RegExp) {
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(urls, async (route) => {
    await released
    await route.continue().catch(() => {})
  })
  return release
}

/** Loads the app and enters a park. */
export async function enterPark(page: Page, name: string) {
  await page.goto('/')
  await page.getByRole('button', { name }).click()
  await expect(page.getByRole('button', { name: 'Home Tab Button' })).toBeVisible()
}

/** Clicks until `next` is visible. A single click can get lost while a screen or page is still appearing. */
export async function clickUntil(button: Locator, next: Locator) {
  await expect(async () => {
    if (!(await next.isVisible())) await button.click({ timeout: 1000 })
    await expect(next).toBeVisible({ timeout: 2000 })
  }).toPass()
}

/** Taps a button twice, as impatient guests do. */
export async function doubleTap(page: Page, button: Locator) {
  await button.scrollIntoViewIfNeeded()
  // otherwise, the first tap could count as the second one of the previous press
  await page.waitForTimeout(600)
  const { x, y, width, height } = (await button.boundingBox())!
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2)
  // does not wait for the first tap: on a busy machine, the second one would be too late
  const first = tap()
  await page.waitForTimeout(150)
  await Promise.all([first, tap()])
}

/** Opens the park's profile and signs in there. */
export async function signInAs(page: Page, name: string) {
  await page.getByRole('button', { name: 'Profile Tab Button' }).click()
  const opening = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'Sign up / Log in' }).click()
  await (await opening).getByRole('button', { name: `${name.toLowerCase()}@example.org` }).click()
  await expect(page.getByText(`Welcome, ${name}`)).toBeVisible()
}

export const signInAsMara = (page: Page) => signInAs(page, 'Mara')

/** Sets how the platform responds to all requests under a path. `answer` is a key of `responses` in services/faults.ts. */
export const setPlatformResponse = (page: Page, platform: Platform, answer: string, path = '/') =>
  page.request.post(`${platform.origin}/faults`, { form: { path, answer } })

/** Opens or closes an event venue, for all tests that share the platform. */
export const setSeason = (page: Page, platform: Platform, action: 'open' | 'close', venueId: string) =>
  page.request.post(`${platform.origin}/season`, { form: { [action]: venueId } })

/** Sets the simulated position of the guest, and opens the app. `spot` is the beginning of a button's text on the page `/stand`. */
export async function setGuestLocation(page: Page, spot: string) {
  await page.goto('/stand')
  await page.getByRole('button', { name: new RegExp(`^${spot}`) }).click()
}
