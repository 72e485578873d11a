import { defineConfig, devices } from '@playwright/test'
import { launchOptions } from './scripts/chromium'
import { baseUrl } from './services/settings'

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  // long, because tests may run on a busy machine. Single steps time out earlier, with a better message
  timeout: 240_000,
  expect: { timeout: 30_000, toPass: { timeout: 60_000 } },
  forbidOnly: Boolean(process.env.CI),
  // `.ci/run` lists tests that needed a retry: fix them
  retries: process.env.CI ? 1 : 0,
  reporter: 'list',
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    baseURL: baseUrl,
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    launchOptions,
  },
})
