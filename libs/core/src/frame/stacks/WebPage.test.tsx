import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { act, screen, userEvent } from '@testing-library/react-native'
import { Text } from 'react-native'
import { ExternalWebviewScreen } from './ExternalWebviewScreen'
import { createORQWebappScreen } from './ORQWebappScreen'
import { PromoBannerCtaScreen } from './PromoBannerCtaScreen'

const WeatherDetailsScreen = createORQWebappScreen()

const page = { url: 'https://a.example/', title: undefined }

test.each([
  ['WeatherDetailsScreen', undefined],
  ['ExternalWebviewScreen', 'Back'],
  ['PromoBannerCtaScreen', 'Close'],
] as const)('%s shows a web page, which the guest can leave', async (name, button) => {
  const { renderScreen } = await startApp()
  const navigation = await renderScreen(<Text>Home</Text>, { WeatherDetailsScreen, ExternalWebviewScreen, PromoBannerCtaScreen })
  act(() => navigation.navigate(name, page))
  act(() => phone.page.load())
  expect(phone.page.url).toContain(page.url)

  act(() => void phone.page.goTo('https://b.example/'))
  act(() => void phone.page.goTo('halvo://actions/close'))
  // pages can close only the screens that are made for the platform's web apps
  expect(navigation.getCurrentRoute()?.name).toBe(button ? name : 'HomeScreen')
  if (button) await userEvent.press(screen.getByRole('button', { name: button }))
  expect(navigation.getCurrentRoute()?.name).toBe('HomeScreen')
})
