import { useZuBaseBrandPalette } from '@core/brand/venueBrand'
import { BrandVenueSelector } from '@core/home/BrandVenueSelector'
import type { Routes } from '@core/ui/ways/routes'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { ProfileStackNavigator } from './comingStacks'
import { homeDetailScreens } from './homeDetailScreens'
import { MessagingStackNavigator } from './MessagingStackNavigator'
import { stackDefaults } from './stackDefaults'

const Stack = createNativeStackNavigator<Routes>()
const fromRight = { animation: 'slide_from_right' } as const

/** Above all venues: the choice of one, and what needs none. It wears the operator's own colours. */
export function BrandStackNavigator() {
  const { primary, canvas } = useZuBaseBrandPalette()
  const colours = { colourPrimary: primary ?? '#000000', colourNavChevron: '#FFFFFF', colourCanvas: canvas ?? '#FFFFFF' }
  return (
    <Stack.Navigator {...stackDefaults}>
      <Stack.Screen name="BrandVenueSelector" component={BrandVenueSelector} />
      {homeDetailScreens(Stack, colours, { showEventListBackButton: true })}
      <Stack.Screen name="ProfileStack" component={ProfileStackNavigator} options={fromRight} />
      <Stack.Screen name="MessagingScreen" component={MessagingStackNavigator} options={fromRight} />
    </Stack.Navigator>
  )
}
