import type { Locator, Page } from '@playwright/test'
import { enterPark, expect, setPlatformResponse, signInAsMara, skipOnboarding, test } from './fixtures'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const plannedTitles = (page: Page) =>
  page
    .getByRole('slider')
    .locator('xpath=../..')
    .getByText(/^(Tales of Tin|Brass on the Hill|Evening Parade|Big Wheel)$/)

/** The card of an event or place that can be added to the plan. */
const card = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) }).first()
const add = (page: Page, name: string) => card(page, name).locator('..').getByRole('button', { name: 'Add to plan' }).click()

async function openPlan(page: Page) {
  await button(page, 'Floating menu').click()
  await button(page, 'My Plan').click()
}

async function dragOnto(page: Page, handle: Locator, target: Locator) {
  const [from, to] = [(await handle.boundingBox())!, (await target.boundingBox())!]
  await page.mouse.move(from.x + 20, from.y + 40)
  await page.mouse.down()
  await page.mouse.move(to.x + 20, to.y + 40, { steps: 5 })
  await page.mouse.up()
}

test('a plan can be sorted by mouse and keyboard, and is kept when the platform fails', async ({ page, platform, errors }) => {
  await enterPark(page, 'Cindora')
  await openPlan(page)
  await button(page, 'Start Browsing').click()
  await card(page, 'Tales of Tin').click()
  await page.getByRole('button', { name: 'Add to my plan' }).first().click()
  await button(page, 'Go to My Plan').click()
  await add(page, 'Brass on the Hill')
  await page.getByRole('tab', { name: 'Points of Interest' }).click()
  await add(page, 'Big Wheel')
  await page.getByRole('tab', { name: 'My Plan' }).click()
  await expect(plannedTitles(page)).toHaveText(['Tales of Tin', 'Brass on the Hill', 'Big Wheel'])

  const handles = page.getByRole('slider')
  await dragOnto(page, handles.nth(2), handles.nth(0))
  await expect(plannedTitles(page)).toHaveText(['Big Wheel', 'Tales of Tin', 'Brass on the Hill'])
  await handles.nth(0).press('ArrowDown')
  await page.keyboard.press('ArrowDown')
  await expect(plannedTitles(page)).toHaveText(['Tales of Tin', 'Brass on the Hill', 'Big Wheel'])
  await page.getByRole('checkbox', { name: 'Mark as complete' }).first().click()

  await setPlatformResponse(page, platform, '500')
  await enterPark(page, 'Cindora')
  await openPlan(page)
  await expect(plannedTitles(page)).toHaveText(['Tales of Tin', 'Brass on the Hill', 'Big Wheel'])
  await expect(page.getByRole('checkbox', { name: 'Mark as incomplete' })).toHaveCount(1)
  await setPlatformResponse(page, platform, 'normal')
  errors.length = 0
})

test('merges the changes that a guest makes to their plan in two browsers', async ({ page, browser, baseURL }) => {
  const otherContext = await browser.newContext({ baseURL, viewport: { width: 390, height: 844 } })
  const otherPage = await otherContext.newPage()
  await otherPage.addInitScript(skipOnboarding)
  const waitForSave = (guest: Page) =>
    guest.waitForResponse((reply) => reply.url().includes('visit_plan') && reply.request().method() === 'PUT')
  const openMarasPlan = async (guest: Page) => {
    await enterPark(guest, 'Cindora')
    await signInAsMara(guest)
    await openPlan(guest)
    await expect(plannedTitles(guest)).toHaveText(['Evening Parade'])
  }
  await Promise.all([page, otherPage].map(openMarasPlan))

  const savedAddition = waitForSave(otherPage)
  await otherPage.getByRole('tab', { name: 'Browse' }).click()
  await add(otherPage, 'Tales of Tin')
  await savedAddition

  const savedCompletion = waitForSave(page)
  await page.getByRole('checkbox', { name: 'Mark as complete' }).last().click()
  await savedCompletion
  await enterPark(otherPage, 'Cindora')
  await openPlan(otherPage)
  for (const guest of [page, otherPage]) {
    await expect(plannedTitles(guest)).toHaveText(['Evening Parade', 'Tales of Tin'])
    await expect(guest.getByRole('checkbox', { name: 'Mark as incomplete' })).toHaveCount(1)
  }
  await otherContext.close()
})

test('cards and titles have room for large text', async ({ page }) => {
  await enterPark(page, 'Cindora')
  await page.addStyleTag({ content: 'html { font-size: 28px }' })
  await openPlan(page)
  await button(page, 'Start Browsing').click()
  const talesCard = card(page, 'Tales of Tin')
  const spaceBelowTexts = async () => {
    const [cardBox, lastTextBox] = [(await talesCard.locator('..').boundingBox())!, (await talesCard.getByText('Shows').boundingBox())!]
    return cardBox.y + cardBox.height - lastTextBox.y - lastTextBox.height
  }
  expect(await spaceBelowTexts()).toBeGreaterThan(0)
  await add(page, 'Tales of Tin')
  await page.getByRole('tab', { name: 'My Plan' }).click()
  await expect(page.getByRole('slider')).toBeVisible()
  expect(await spaceBelowTexts()).toBeGreaterThan(0)
  const isWhole = (text: HTMLElement) => text.scrollWidth <= text.clientWidth && text.scrollHeight <= text.clientHeight + 4
  expect(await talesCard.getByText('Tales of Tin').evaluate(isWhole)).toBe(true)
  await button(page, 'Home Tab Button').click()
  await button(page, 'Hours').click()
  expect(await page.getByRole('heading', { name: 'Hours & Directions' }).evaluate(isWhole)).toBe(true)
})
