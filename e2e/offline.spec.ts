import { expect, test } from './journey'

test('without its platform the app starts all the same, says so, and recovers by itself', async ({ page, platform }) => {
  const answerHealth = (answer: string) => page.request.post(`${platform.origin}/faults`, { form: { path: '/health', answer } })

  await answerHealth('silence')
  await page.clock.install()
  await page.goto('/')
  await expect(page.getByRole('button', { name: 'Start' })).toBeVisible()
  await page.clock.runFor(5000)
  await expect(page.getByRole('alert')).toContainText('You are offline')

  await answerHealth('normal')
  await page.clock.runFor(30_000)
  await expect(page.getByRole('alert')).toBeHidden()
})
