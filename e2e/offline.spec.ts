import { enterPark, expect, orderAnswer, test } from './journey'

test('without its platform the app starts, says what is missing, and recovers by itself', async ({ page, platform, errors }) => {
  await orderAnswer(page, platform, '500')
  await orderAnswer(page, platform, 'silence', '/health')
  await page.clock.install()
  await enterPark(page, 'Cindora')
  await expect(page.getByText('Venue Hours are Currently Unavailable')).toBeVisible()

  await orderAnswer(page, platform, 'normal')
  await page.clock.runFor(35_000)
  await expect(page.getByText('Evening parade')).toBeVisible()
  await expect(page.getByText('A free refill for you')).toBeVisible()
  errors.length = 0
})
