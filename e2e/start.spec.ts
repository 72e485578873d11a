import { baseUrl } from '../services/settings'
import { expect, test } from './journey'

test('a guest is welcomed once, and asked at every start which park it is', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Start' }).click()
  await page.getByRole('button', { name: 'Cindora' }).click()
  await expect(page.getByRole('heading', { name: 'Cindora' })).toBeVisible()

  await page.reload()
  await expect(page.getByRole('button', { name: 'Cindora' })).toBeVisible()
})

test('on a desk the app stands inside a phone, at the address that was opened', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 700 })
  await page.goto('/venue?a=1')
  const phone = page.frameLocator('iframe')
  await expect(phone.getByRole('button', { name: 'Start' })).toBeVisible()
  expect(await phone.locator('html').evaluate(() => [innerWidth, innerHeight])).toEqual([390, 844])
  expect(await phone.locator('html').evaluate(() => location.pathname + location.search)).toBe('/venue?a=1')
})

test('inside the page of another site the app starts too', async ({ page }) => {
  // a real page under another host: the browser lets no made-up one frame an address of this machine
  await page.goto(new URL('/faults', baseUrl.replace('127.0.0.1', 'localhost')).href)
  await page.evaluate((src) => document.body.append(Object.assign(document.createElement('iframe'), { src })), baseUrl)
  await expect(page.frameLocator('iframe').getByRole('button', { name: 'Start' })).toBeVisible()
})
