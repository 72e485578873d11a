import { appLinks } from '../services/settings'
import { enterPark, expect, setSeason, test } from './fixtures'

test('lists an event venue only during its season, and animates its header whenever home opens', async ({ page, platform }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await setSeason(page, platform, 'open', 'ZANO_MV_WL')
  await enterPark(page, 'Whimsel')
  const header = page.locator('svg[viewBox="0 0 1206 102"]').first()
  const isAnimated = async () => {
    const before = await header.innerHTML()
    await page.waitForTimeout(100)
    return before !== (await header.innerHTML())
  }
  await expect.poll(isAnimated).toBe(true)
  await expect.poll(isAnimated).toBe(false)
  await button('Info Tab Button').click()
  await expect(page.getByRole('heading', { name: 'Info' })).toBeVisible()
  await button('Home Tab Button').click()
  await expect.poll(isAnimated).toBe(true)
  await expect.poll(isAnimated).toBe(false)

  await button('Whimsel').click()
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Whimsel' })).toBeVisible()

  await setSeason(page, platform, 'close', 'ZANO_MV_WL')
  await page.route('**/rest/message/all', async (route) => {
    const response = await fetch(`${platform.origin}/rest/message/all`, { headers: route.request().headers() })
    const body = (await response.text()).replace(/"appNav":"[^"]*\/kitchen[^"]*"/, `"appNav":"${appLinks}/venue/ZANO_MV_WL/map"`)
    await route.fulfill({ contentType: 'application/json', body })
  })
  await page.goto('/')
  await expect(page.getByRole('button', { name: /^Marivel/ })).toBeVisible()
  await expect(page.getByRole('button', { name: /^Whimsel/ })).toBeHidden()
  await page.getByRole('button', { name: /^Cindora/ }).click()
  await button('Cindora').click()
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Marivel' })).toBeVisible()
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Whimsel' })).toBeHidden()
  await page.keyboard.press('Escape')

  await page.getByRole('button', { name: 'Messages' }).click()
  await page.getByRole('button', { name: 'A free refill for you' }).click()
  await button('Find Hill Kitchen').click()
  await expect(page.getByText('Venue not available')).toBeVisible()
  await button('OK').click()
  await page.goBack()
  await page.goBack()
  await expect(button('Cindora')).toBeVisible()
})
