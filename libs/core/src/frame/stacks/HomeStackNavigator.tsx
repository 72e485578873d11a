import { ScanScreen } from '@core/camera/ScanScreen'
import { HomeScreen } from '@core/home/HomeScreen'
import { PatrolScreen } from '@core/home/PatrolScreen'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import type { NavigatorScreenParams } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type EventDetailRoutes, eventDetailScreens } from './eventScreens'
import { headerWithBack } from './headerWithBack'
import { type HomeDetailRoutes, homeDetailScreens } from './homeDetailScreens'
import { lazyStacks } from './lazyStacks'
import type { MessagingRoutes } from './MessagingStackNavigator'
import { type QueueHomeRoutes, queueHomeScreens } from './queueScreens'
import { stackDefaults } from './stackDefaults'
import { useStackHeaderColours } from './useStackHeaderColours'

export type HomeRoutes = HomeDetailRoutes &
  EventDetailRoutes &
  QueueHomeRoutes & {
    HomeScreen: undefined
    PatrolScreen: undefined
    ScanScreen: undefined
    MessagingScreen: NavigatorScreenParams<MessagingRoutes> | undefined
  }

const Stack = createNativeStackNavigator<HomeRoutes>()

/** The Home tab: the venue's home screen, and the screens that open from it. */
export function HomeStackNavigator() {
  const colours = useStackHeaderColours()
  const scanBar = { background: colours.colourPrimary, chevron: colours.colourNavChevron }
  return (
    <Stack.Navigator {...stackDefaults}>
      <Stack.Screen name="HomeScreen" component={HomeScreen} />
      {homeDetailScreens(colours)}
      {eventDetailScreens}
      <Stack.Screen name="PatrolScreen" component={PatrolScreen} options={{ animation: 'slide_from_left' }} />
      <Stack.Screen
        name="ScanScreen"
        component={ScanScreen}
        options={headerWithBack(<ScreenHeaderTitle textId="ScanCode" element="scanTitle" />, scanBar)}
      />
      <Stack.Screen name="MessagingScreen" component={lazyStacks.Messaging} options={{ animation: 'slide_from_right' }} />
      {queueHomeScreens(colours)}
    </Stack.Navigator>
  )
}
