import type { Page } from '@playwright/test'
import { enterPark, expect, test } from './fixtures'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

async function pullDown(page: Page, startY: number, distancePx: number) {
  await page.mouse.move(195, startY)
  await page.mouse.down()
  for (let step = 1; step <= 20; step += 1) await page.mouse.move(195, startY + (distancePx * step) / 20)
  // pause before releasing, so that the distance counts and not the speed
  await page.waitForTimeout(300)
  await page.mouse.up()
}

test('plays a webcam in each type of player', async ({ page, errors }) => {
  await enterPark(page, 'Cindora')
  const card = page.getByTestId('webcam_home_cards')
  await card.scrollIntoViewIfNeeded()
  await expect(card.getByRole('button', { name: 'Main Gate' })).toBeInViewport()
  await expect(card.getByLabel('Page 1 of 6')).toBeAttached()
  await press(page, 'Webcams')
  await expect(page.getByText('Live Cams')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Home Tab Button' })).toBeHidden()

  const sheet = page.getByRole('dialog')
  const player = sheet.frameLocator('iframe')
  const expectations = {
    'Main Gate': () => expect(sheet.locator('img').first()).toBeVisible(),
    'Big Wheel': () =>
      expect.poll(() => player.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0.5),
    'Lantern Square': () => expect(player.getByRole('heading', { name: 'Webcam' })).toBeVisible(),
    'The Long Loop': () => expect(player.getByRole('img', { name: 'cam-5' })).toBeVisible(),
  }
  for (const [camera, expectPlaying] of Object.entries(expectations)) {
    await press(page, camera)
    await expectPlaying()
    await press(page, 'Close')
    await expect(sheet).toBeHidden()
  }

  expect(errors).toEqual([])

  await press(page, 'Car Park')
  const [titleY, handleY] = [110, 82]
  await pullDown(page, titleY, 150)
  // the sheet moves back
  await expect.poll(async () => (await sheet.getByRole('heading').first().boundingBox())?.y).toBeLessThan(110)
  // the sheet closes beyond 233 px, so this fails if the first step does not count
  await pullDown(page, handleY, 240)
  await expect(sheet).toBeHidden()

  await press(page, 'The Lake')
  await page.setViewportSize({ width: 844, height: 390 })
  await expect(sheet.getByText('Open in Map')).toBeHidden()
  await page.setViewportSize({ width: 390, height: 844 })
  await sheet.getByRole('button', { name: 'Open in Map' }).click()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'The Lake' })).toBeVisible()
})

test('shows an error if the playlist or the video of a webcam is missing', async ({ page, errors }) => {
  for (const missing of ['**/camera.m3u8', '**/camera.mp4']) {
    await page.route(missing, (route) => route.fulfill({ status: 404 }))
    await enterPark(page, 'Cindora')
    const camera = page.getByTestId('webcam_home_cards').getByRole('button', { name: 'Big Wheel' })
    await camera.scrollIntoViewIfNeeded()
    await camera.click()
    await expect(page.getByRole('dialog').frameLocator('iframe').getByText('Failed to load video stream')).toBeVisible()
    await page.unroute(missing)
  }
  errors.length = 0
})

test('ignores the second click of a double click on a webcam', async ({ page }) => {
  await enterPark(page, 'Cindora')
  const camera = page.getByTestId('webcam_home_cards').getByRole('button', { name: 'Main Gate' })
  await camera.scrollIntoViewIfNeeded()
  // clicks as soon as the camera opens, at the position of its map button
  await camera.evaluate(
    (button: HTMLElement) =>
      new Promise<void>((resolve) => {
        const observer = new MutationObserver(() => {
          if (!document.querySelector('dialog')) return
          observer.disconnect()
          ;(document.elementFromPoint(195, 680) as HTMLElement).click()
          resolve()
        })
        observer.observe(document.body, { childList: true, subtree: true })
        button.click()
      }),
  )
  await expect(page.getByRole('dialog').getByText('Open in Map')).toBeInViewport()
})
