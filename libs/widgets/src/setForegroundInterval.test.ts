import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { setForegroundInterval } from './setForegroundInterval'

test('the interval pauses in the background, runs once on return, and continues while the app is inactive', async () => {
  clock.stop()
  const work = jest.fn()
  const countAfter = async (state: typeof phone.state, ms: number) => {
    work.mockClear()
    phone.setAppState(state)
    await clock.pass(ms)
    return work.mock.calls.length
  }
  phone.setAppState('background')
  const end = setForegroundInterval(work, 1000)
  expect(await countAfter('background', 5000)).toBe(0)
  expect(await countAfter('active', 2500)).toBe(1 + 2)
  expect(await countAfter('inactive', 2500)).toBe(3)
  expect(await countAfter('active', 500)).toBe(0)
  expect(await countAfter('background', 600_000)).toBe(0)
  expect(await countAfter('active', 0)).toBe(1)
  end()
  await countAfter('background', 0)
  expect(await countAfter('active', 5000)).toBe(0)
})
