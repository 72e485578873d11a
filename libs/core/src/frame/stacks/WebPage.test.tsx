import { ZuCoreComponentsProvider } from '@core/brand/components'
import type { Routes } from '@core/ui/ways/routes'
import { phone } from '@device/phone'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render, screen, userEvent } from '@testing-library/react-native'
import { Text } from 'react-native'
import { ExternalWebviewScreen } from './ExternalWebviewScreen'
import { createORQWebappScreen } from './ORQWebappScreen'
import { PromoBannerCtaScreen } from './PromoBannerCtaScreen'

const Stack = createNativeStackNavigator<Routes>()
const navigationRef = createNavigationContainerRef<Routes>()
const WeatherScreen = createORQWebappScreen()

const start = () =>
  render(
    <ZuCoreComponentsProvider>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="HomeScreen">{() => <Text>Home</Text>}</Stack.Screen>
          <Stack.Screen name="WeatherDetailsScreen" component={WeatherScreen} />
          <Stack.Screen name="ExternalWebviewScreen" component={ExternalWebviewScreen} />
          <Stack.Screen name="PromoBannerCtaScreen" component={PromoBannerCtaScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </ZuCoreComponentsProvider>,
  )

const page = { url: 'https://a.example/', title: undefined }

test.each([
  ['WeatherDetailsScreen', undefined],
  ['ExternalWebviewScreen', 'Back'],
  ['PromoBannerCtaScreen', 'Close'],
] as const)('%s shows a page, and the guest comes back from it', async (name, button) => {
  start()
  act(() => navigationRef.navigate(name, page))
  act(() => phone.page.load())
  expect(phone.page.address).toContain(page.url)

  act(() => void phone.page.goTo('https://b.example/'))
  act(() => void phone.page.goTo('halvo://actions/close'))
  // only the platform's own pages close their screen
  expect(navigationRef.getCurrentRoute()?.name).toBe(button ? name : 'HomeScreen')
  if (button) await userEvent.press(screen.getByRole('button', { name: button }))
  expect(navigationRef.getCurrentRoute()?.name).toBe('HomeScreen')
})
