import { test as base, expect } from '@playwright/test'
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
