import { defineConfig, devices } from '@playwright/test'
import { launchOptions } from './scripts/chromium'
import { baseUrl } from './services/settings'

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  // journeys are long, and machines that run them may be very busy. The single waits end first, and say what is missing
  timeout: 240_000,
  expect: { timeout: 30_000, toPass: { timeout: 60_000 } },
  forbidOnly: Boolean(process.env.CI),
  // one that needs its second try is named at the end of `.ci/run`, and is to be mended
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
