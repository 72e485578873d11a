import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { startApp } from '@testing/startApp'
import { act, render } from '@testing-library/react-native'
import { View } from 'react-native'
import { PlayedOnFocus } from './PlayedOnFocus'

const Other = () => <View />

const lastCommand = async () => {
  await clock.pass(50)
  return phone.animationCalls.at(-1)
}

test('plays whenever its screen gets the focus, and resets when the screen loses it', async () => {
  const { renderScreen } = await startApp()
  const navigation = await renderScreen(<PlayedOnFocus document={{}} />, { VenueHoursScreen: Other })
  expect(await lastCommand()).toBe('play')
  act(() => navigation.navigate('VenueHoursScreen'))
  expect(await lastCommand()).toBe('reset')
  act(() => navigation.goBack())
  expect(await lastCommand()).toBe('play')
})

test('plays once outside a navigator', async () => {
  render(<PlayedOnFocus document={{}} />)
  expect(await lastCommand()).toBe('play')
})
