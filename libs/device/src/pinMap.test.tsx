import { render, screen, userEvent } from '@testing-library/react-native'
import { View as MockMap, Pressable as MockPin, Platform, type PressableProps } from 'react-native'
import { PinMap } from './pinMap'

jest.mock('react-native-maps', () => ({
  __esModule: true,
  default: (props: object) => <MockMap {...props} testID="satellite" />,
  Marker: (props: PressableProps) => <MockPin {...props} accessibilityRole="button" />,
}))

afterEach(() => {
  jest.restoreAllMocks()
  delete process.env.EXPO_PUBLIC_HAS_MAPS_KEY
})

test.each([
  ['ios', '', 'a satellite map'],
  ['android', '1', 'a satellite map'],
  ['android', '', 'a drawing'],
] as const)('on %s with EXPO_PUBLIC_HAS_MAPS_KEY="%s", renders the pin on %s', async (system, key, background) => {
  jest.replaceProperty(Platform, 'OS', system)
  process.env.EXPO_PUBLIC_HAS_MAPS_KEY = key
  const press = jest.fn()
  render(<PinMap latitude={48} longitude={9} span={0.004} testID="car" label="Your vehicle" onPress={press} />)
  expect(screen.queryAllByTestId('satellite')).toHaveLength(background === 'a satellite map' ? 1 : 0)
  await userEvent.press(screen.getByRole('button', { name: 'Your vehicle' }))
  expect(press).toHaveBeenCalledTimes(1)
})

test('keeps the map in place for a small movement of the pin, and shows the pin again after a large one', () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  const map = (latitude: number) => <PinMap latitude={latitude} longitude={9} span={0.004} testID="car" label="Your vehicle" />
  const shownLatitude = () => screen.getByTestId('satellite').props.initialRegion.latitude
  render(map(48))
  screen.update(map(48.001))
  expect(shownLatitude()).toBe(48)
  screen.update(map(48.01))
  expect(shownLatitude()).toBe(48.01)
})
