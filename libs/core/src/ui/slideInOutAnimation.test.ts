import { clock } from '@testing/clock'
import { Animated } from 'react-native'
import { slideInOutAnimation } from './slideInOutAnimation'

const positionOf = (value: Animated.Value) => (value as unknown as { __getValue(): number }).__getValue()

test.each([
  ['left', 390],
  ['right', -390],
] as const)('slides the new view in from the %s in 300 ms, and moves the old one to %i', async (direction, end) => {
  clock.stop()
  const incoming = new Animated.Value(-end)
  const outgoing = new Animated.Value(0)
  const done = jest.fn()
  slideInOutAnimation(incoming, outgoing, direction, 390, done)
  await clock.pass(250)
  expect(done).not.toHaveBeenCalled()
  await clock.pass(100)
  expect(done).toHaveBeenCalledTimes(1)
  expect([positionOf(incoming), positionOf(outgoing)]).toEqual([0, end])
})
