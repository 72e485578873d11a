import { defineConfig, devices } from '@playwright/test'
import { launchOptions } from './scripts/chromium'
import { baseUrl } from './services/settings'

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  // journeys are long, and machines that run them may be busy: the single waits say what is missing
  timeout: 90_000,
  expect: { timeout: 10_000 },
  forbidOnly: Boolean(process.env.CI),
  // one that needs its second try is named at the end of `.ci/run`, and is to be mended
  retries: process.env.CI ? 1 : 0,
  reporter: 'list',
  use: { ...devices['Pixel 7'], viewport: { width: 390, height: 844 }, baseURL: baseUrl, screenshot: 'only-on-failure', launchOptions },
})
