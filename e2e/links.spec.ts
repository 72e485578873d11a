import { appLinks } from '../services/settings'
import { expect, hold, test } from './fixtures'

// The site can also run on the host of the app links. From there, the browser needs a permission to reach the local platform.
test.use({ permissions: ['local-network-access'] })

test.beforeEach(async ({ context, platform }) => {
  await context.route(`${appLinks}/**`, async (route) => {
    const { pathname, search } = new URL(route.request().url())
    await route.fulfill({ response: await route.fetch({ url: platform.origin + pathname + search }) })
  })
})

// links without a screen open as web pages, but on this host that page would be the app itself
for (const path of ['/', '/imprint', '/venue/ZANO_CR/plotra']) {
  test(`opens ${path} on the host of the app links in a single window`, async ({ page, context }) => {
    await page.goto(appLinks + path)
    await page.getByRole('button', { name: 'Cindora' }).click()
    await expect(page.getByText('Evening parade').first()).toBeVisible()
    expect(context.pages()).toHaveLength(1)
  })
}

test('opens a link to a web page inside the app, without a pop-up', async ({ page, context }) => {
  await context.route('https://example.org/**', (route) => route.fulfill({ contentType: 'text/html', body: 'Park rules' }))
  await page.goto(`${appLinks}/venue/ZANO_CR/webview?url=https://example.org/rules`)
  await expect(page.frameLocator('iframe').getByText('Park rules')).toBeVisible()
  expect(context.pages()).toHaveLength(1)
})

test('claims tickets from a link only once, and removes the link from the history', async ({ page }) => {
  let claims = 0
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/registration')) claims++
  })
  const release = await hold(page, '**/.well-known/*')
  await page.goto(`${appLinks}/venue/ZANO_CR/claim?id=A10234&email=mara@example.org`)
  // the guest enters another park while the link waits for a session
  await page.getByRole('button', { name: 'Marivel' }).click()
  await expect(page.getByRole('button', { name: 'Home Tab Button' })).toBeVisible()
  release()
  await expect(page.getByText('Entitlements Added')).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByRole('heading', { name: 'Tickets + Vouchers' })).toBeVisible()
  await expect(page).toHaveURL(`${appLinks}/`)

  const marivelRow = page.getByRole('button', { name: 'Marivel' })
  await page.goBack()
  await page.goBack()
  await expect(marivelRow).toBeVisible()
  await expect(page).toHaveURL(`${appLinks}/`)
  await page.reload()
  await marivelRow.click()
  await expect(page.getByText('Bay Kitchen')).toBeVisible()
  expect(claims).toBe(1)
})
