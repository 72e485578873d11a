import type { Page } from '@playwright/test'
import { findFaults } from './findFaults'
import { enterPark, expect, signInAsMara, test } from './journey'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('with letters of twice the size the profile keeps its icons and its words', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 844 })
  await enterPark(page, 'Cindora')
  await page.addStyleTag({ content: 'html { font-size: 32px }' })
  await button(page, 'Profile Tab Button').click()
  const benefits = page.getByTestId('profileScreenLoggedOut').locator('svg[width="24"]')
  await expect(benefits.first()).toBeVisible()
  const widths = async () => Promise.all((await benefits.all()).map(async (icon) => (await icon.boundingBox())?.width))
  expect(new Set(await widths())).toEqual(new Set([24]))

  await signInAsMara(page)
  const faults = await page.evaluate(findFaults, {})
  expect(faults.filter((fault) => /TICKETS|PREFERENCES/.test(fault))).toEqual([])
})
