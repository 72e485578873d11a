import { useZuBaseBrandPalette } from '@core/brand/venueBrand'
import { BrandVenueSelector } from '@core/home/BrandVenueSelector'
import type { TabStacks } from '@core/ui/navigation/routes'
import type { NavigatorScreenParams } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type HomeDetailRoutes, homeDetailScreens } from './homeDetailScreens'
import { lazyStacks } from './lazyStacks'
import type { MessagingRoutes } from './MessagingStackNavigator'
import type { ProfileRoutes } from './ProfileStackNavigator'
import { stackDefaults } from './stackDefaults'

export type BrandRoutes = HomeDetailRoutes & {
  /** the venue and tab to which back navigation returns (`useReturnToVenue`) */
  BrandVenueSelector: { cameFrom: string; tab?: keyof TabStacks } | undefined
  ProfileStack: NavigatorScreenParams<ProfileRoutes> | undefined
  MessagingScreen: NavigatorScreenParams<MessagingRoutes> | undefined
}

const Stack = createNativeStackNavigator<BrandRoutes>()
const fromRight = { animation: 'slide_from_right' } as const
const Profile = () => <lazyStacks.Profile standalone />

/** The brand level: the venue selection, and screens that work without a venue. Uses the colours of the base brand. */
export function BrandStackNavigator() {
  const { primary, canvas } = useZuBaseBrandPalette()
  const colours = { colourPrimary: primary ?? '#000000', colourNavChevron: '#FFFFFF', colourCanvas: canvas ?? '#FFFFFF' }
  return (
    <Stack.Navigator {...stackDefaults}>
      <Stack.Screen name="BrandVenueSelector" component={BrandVenueSelector} />
      {homeDetailScreens(colours, { showEventListBackButton: true })}
      <Stack.Screen name="ProfileStack" component={Profile} options={fromRight} />
      <Stack.Screen name="MessagingScreen" component={lazyStacks.Messaging} options={fromRight} />
    </Stack.Navigator>
  )
}
