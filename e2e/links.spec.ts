import { appLinks } from '../services/settings'
import { expect, hold, test } from './fixtures'

// The site may run on the host of the app links. From there it needs a permission to reach the platform on this machine.
test.use({ permissions: ['local-network-access'] })

test.beforeEach(async ({ context, platform }) => {
  await context.route(`${appLinks}/**`, async (route) => {
    const { pathname, search } = new URL(route.request().url())
    await route.fulfill({ response: await route.fetch({ url: platform.origin + pathname + search }) })
  })
})

for (const path of ['/', '/imprint', '/venue/ZANO_CR/plotra']) {
  test(`on the host of the app links, ${path} opens the app once`, async ({ page, context }) => {
    await page.goto(appLinks + path)
    await page.getByRole('button', { name: 'Cindora' }).click()
    await expect(page.getByText('Evening parade').first()).toBeVisible()
    expect(context.pages()).toHaveLength(1)
  })
}

test('a link to a web page shows it inside the app, where no pop-up blocker hides it', async ({ page, context }) => {
  await context.route('https://example.org/**', (route) => route.fulfill({ contentType: 'text/html', body: 'Park rules' }))
  await page.goto(`${appLinks}/venue/ZANO_CR/webview?url=https://example.org/rules`)
  await expect(page.frameLocator('iframe').getByText('Park rules')).toBeVisible()
  expect(context.pages()).toHaveLength(1)
})

test('a link that claims tickets is followed once and then gone from the address, also on the way back', async ({ page }) => {
  let claims = 0
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/registration')) claims++
  })
  const release = await hold(page, '**/.well-known/*')
  await page.goto(`${appLinks}/venue/ZANO_CR/claim?id=A10234&email=mara@example.org`)
  // the guest goes on while the link still waits for a session
  await page.getByRole('button', { name: 'Marivel' }).click()
  await expect(page.getByRole('button', { name: 'Home Tab Button' })).toBeVisible()
  release()
  await expect(page.getByText('Entitlements Added')).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page).toHaveURL(`${appLinks}/`)

  const chooser = page.getByRole('button', { name: 'Marivel' })
  await page.goBack()
  await page.goBack()
  await expect(chooser).toBeVisible()
  await expect(page).toHaveURL(`${appLinks}/`)
  await page.reload()
  await chooser.click()
  await expect(page.getByText('Bay Kitchen')).toBeVisible()
  expect(claims).toBe(1)
})
