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
  ['moves 40 points to the left swipes to the next item', [-40], [1]],
  ['moves 40 points to the right swipes to the previous item', [40], [-1]],
  ['moves only 30 points does not swipe', [30], []],
  ['moves 40 points and back again does not swipe', [40, 10], []],
])('a finger that %s', async (_, distances, steps) => {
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
