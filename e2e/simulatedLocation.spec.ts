import type { Page } from '@playwright/test'
import { expect, setGuestLocation, setPlatformResponse, test } from './fixtures'

const card = (page: Page, park: string) => page.getByRole('button', { name: park })

test('sets, changes and resets the simulated location', async ({ page }) => {
  await setGuestLocation(page, 'Cindora')
  await expect(card(page, 'Cindora')).toContainText('At venue', { ignoreCase: true })
  await expect(card(page, 'Marivel')).toContainText('km away', { ignoreCase: true })
  expect(new URL(page.url()).pathname).toBe('/')

  await setGuestLocation(page, 'Marivel')
  await expect(card(page, 'Marivel')).toContainText('At venue', { ignoreCase: true })
  await expect(card(page, 'Cindora')).toContainText('km away', { ignoreCase: true })

  await setGuestLocation(page, 'Somewhere else')
  await expect(card(page, 'Cindora')).toContainText('km away', { ignoreCase: true })

  await setGuestLocation(page, 'Leave')
  await expect(card(page, 'Cindora')).toBeVisible()
  expect(await page.evaluate(async () => (await navigator.permissions.query({ name: 'geolocation' })).state)).not.toBe('granted')
})

test('applies the simulated location inside the desktop frame', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 920 })
  await setGuestLocation(page, 'Ombrey')
  const phone = page.frameLocator('iframe')
  await expect(phone.getByRole('button', { name: 'Ombrey' })).toContainText('At venue', { ignoreCase: true })
})

test('opens the app with a simulated location while the platform fails', async ({ page, platform, errors }) => {
  await setPlatformResponse(page, platform, '500')
  await setGuestLocation(page, 'Cindora')
  await expect(page.getByRole('button', { name: 'Cindora' })).toBeVisible()
  await setPlatformResponse(page, platform, 'normal')
  errors.length = 0
})
