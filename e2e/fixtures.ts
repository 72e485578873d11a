import { test as base, expect, type Locator, type Page } from '@playwright/test'
import { launchOptionsFor } from '../scripts/chromium'
import { startPlatform } from '../services/platform'

export { expect }

type Platform = Awaited<ReturnType<typeof startPlatform>>

/** A guest with a new phone, and a platform that no other journey disturbs. */
export const test = base.extend<{ isNew: boolean; errors: string[]; welcome: undefined; repair: undefined }, { platform: Platform }>({
  /** has yet to be welcomed */
  isNew: [false, { option: true }],
  welcome: [
    async ({ context, isNew }, use) => {
      if (!isNew) await context.addInitScript(skipOnboarding)
      await use(undefined)
    },
    { auto: true },
  ],

  platform: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from the pattern what a fixture needs
    async ({}, use) => {
      const platform = await startPlatform(0)
      await use(platform)
      platform.stop()
    },
    { scope: 'worker' },
  ],
  /** The next journey finds the platform whole. */
  repair: [
    async ({ platform }, use) => {
      await use(undefined)
      await fetch(`${platform.origin}/faults`, { method: 'POST', body: new URLSearchParams({ path: '/', answer: 'normal' }) })
    },
    { auto: true },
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

/** As a start of the app leaves it that has welcomed the guest. */
export function skipOnboarding() {
  try {
    if (!localStorage.getItem('persist:permissions')) localStorage.setItem('persist:permissions', '{"hasOnboarded":"true"}')
  } catch {
    // a frame that keeps nothing
  }
}

/** What the page asks for at such addresses comes once the returned function is called. */
export async function hold(page: Page, addresses: string | RegExp) {
  let release = () => {}
  const released = new Promise<void>((now) => {
    release = now
  })
  await page.route(addresses, async (route) => {
    await released
    await route.continue().catch(() => {})
  })
  return release
}

/** Opens the app anew and leads into a park. */
export async function enterPark(page: Page, name: string) {
  await page.goto('/')
  await page.getByRole('button', { name }).click()
  await expect(page.getByRole('button', { name: 'Home Tab Button' })).toBeVisible()
}

/** A press counts once it has led on: a screen or page that is still on its way in drops it. */
export async function clickUntil(button: Locator, next: Locator) {
  await expect(async () => {
    if (!(await next.isVisible())) await button.click({ timeout: 1000 })
    await expect(next).toBeVisible({ timeout: 2000 })
  }).toPass()
}

/** From a park, by way of its profile. */
export async function signInAs(page: Page, name: string) {
  await page.getByRole('button', { name: 'Profile Tab Button' }).click()
  const opening = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'Sign up / Log in' }).click()
  await (await opening).getByRole('button', { name: `${name.toLowerCase()}@example.org` }).click()
  await expect(page.getByText(`Welcome, ${name}`)).toBeVisible()
}

export const signInAsMara = (page: Page) => signInAs(page, 'Mara')

/** What the platform does from now on with all requests under a path: the answers are those of its page `/faults`. */
export const setPlatformResponse = (page: Page, platform: Platform, answer: string, path = '/') =>
  page.request.post(`${platform.origin}/faults`, { form: { path, answer } })

/** Opens or closes an event, for all journeys of the same platform. */
export const turnSeason = (page: Page, platform: Platform, turn: 'open' | 'close', venueId: string) =>
  page.request.post(`${platform.origin}/season`, { form: { [turn]: venueId } })

/** The app opens from now on as if the guest were there. */
export async function setGuestLocation(page: Page, spot: string) {
  await page.goto('/stand')
  await page.getByRole('button', { name: new RegExp(`^${spot}`) }).click()
}
