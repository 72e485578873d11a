import { touchMove } from '@testing/touchMove'
import { act, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { useHorizontalSwipe } from './useHorizontalSwipe'

const onSwipe = jest.fn()

function Row() {
  const { panHandlers } = useHorizontalSwipe((step) => onSwipe(step))
  return <View testID="row" {...panHandlers} />
}

test.each([
  ['40 points to the left', [-40], [1]],
  ['40 points to the right', [40], [-1]],
  ['30 points', [30], []],
  ['40 points and back again', [40, 10], []],
])('detects the right swipe, if any, when a finger moves %s', async (_, distances, steps) => {
  onSwipe.mockClear()
  render(<Row />)
  const row = () => screen.getByTestId('row').props
  await act(async () => row().onStartShouldSetResponderCapture(touchMove([0, 0], [0, 0], 0, 0)))
  let place = [0, 0]
  let isHeld = false
  for (const [index, distance] of distances.entries()) {
    const move = touchMove(place, [distance, 0], 100 * index, 100)
    await act(async () => {
      if (isHeld) row().onResponderMove(move)
      else if (row().onMoveShouldSetResponderCapture(move)) {
        isHeld = true
        row().onResponderGrant(move)
      }
    })
    place = [distance, 0]
  }
  if (isHeld) await act(async () => row().onResponderRelease(touchMove(place, place, 1000, 0)))
  expect(onSwipe.mock.calls.flat()).toEqual(steps)
})
