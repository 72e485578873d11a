import { defineConfig, devices } from '@playwright/test'
import { launchOptions } from './scripts/chromium'
import { baseUrl } from './services/settings'

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  use: { ...devices['Pixel 7'], viewport: { width: 390, height: 844 }, baseURL: baseUrl, screenshot: 'only-on-failure', launchOptions },
})
