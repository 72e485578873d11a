import type { Page } from '@playwright/test'
import { enterPark, expect, test } from './fixtures'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const title = (page: Page, text: RegExp) => page.getByRole('heading', { name: text })
const account = (page: Page, email: string) => page.getByRole('button', { name: email })

test.describe('in a browser inside another app', () => {
  test.use({
    userAgent: 'Mozilla/5.0 (Linux; Android 14; Pixel 7; wv) AppleWebKit/537.36 Version/4.0 Chrome/138.0.0.0 Mobile Safari/537.36',
  })

  test('signs in on the same page, and returns to the profile of the park', async ({ page }) => {
    // some of these browsers replace the page with an empty one
    await page.addInitScript("window.open = () => location.assign('about:blank')")
    await enterPark(page, 'Cindora')
    await button(page, 'Profile Tab Button').click()
    await button(page, 'Sign up / Log in').click()
    await account(page, 'mara@example.org').click()
    await expect(title(page, /Welcome, Mara/)).toBeVisible()
    await expect(page).toHaveURL('/')
    await button(page, 'Home Tab Button').click()
    await expect(page.getByText('Evening parade').first()).toBeVisible()

    await page.reload()
    await expect(page.getByRole('button', { name: 'Cindora' })).toBeVisible()
    await expect(page.getByText('Sign up / Log in')).toBeHidden()
    expect(await page.evaluate(() => sessionStorage.length)).toBe(0)
  })
})

test.describe('a new guest', () => {
  test.use({ isNewGuest: true })

  for (const [browser, open] of [
    ['blocks new windows', () => null],
    ['opens everything in the same window', () => window],
  ] as const) {
    test(`whose browser ${browser} signs in on the same page, also after cancelling`, async ({ page, errors }) => {
      await page.addInitScript(`window.open = ${open}`)
      const marasAccount = account(page, 'mara@example.org')
      // a link that the app follows after the onboarding
      const link = '/venue/ZANO_CR/map'
      await page.goto(link)
      await button(page, 'Sign in').click()
      await expect(marasAccount).toBeVisible()
      await page.goBack()

      const authorizeRequest = page.waitForRequest(/\/oauth\/authorize\?/)
      await button(page, 'Sign in').click()
      const state = new URL((await authorizeRequest).url()).searchParams.get('state')
      await expect(marasAccount).toBeVisible()
      await page.goto(`/signed-in?error=access_denied&state=${state}`)
      await expect(page.getByText('Sign in cancelled')).toBeVisible()
      await expect(page).toHaveURL(link)
      await button(page, 'OK').click()

      await button(page, 'Sign in').click()
      await expect(marasAccount).toBeVisible()
      // a sign-in response that the app has not requested
      await page.goto('/signed-in?code=code&state=other')
      await expect(page).toHaveURL('/')
      await button(page, 'Sign in').click()
      await marasAccount.click()
      await expect(title(page, /With Your Name/)).toBeVisible()
      errors.length = 0
    })
  }
})
