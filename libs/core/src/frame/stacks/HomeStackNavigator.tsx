import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { ScanScreen } from '@core/camera/ScanScreen'
import { HomeScreen } from '@core/home/HomeScreen'
import type { Routes } from '@core/ui/ways/routes'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'
import { homeDetailScreens } from './homeDetailScreens'
import { MessagingStackNavigator } from './MessagingStackNavigator'
import { stackDefaults } from './stackDefaults'

const Stack = createNativeStackNavigator<Routes>()

/** The Home tab: the venue's home screen, and what opens from it. */
export function HomeStackNavigator() {
  const background = useFirstColour('colourPrimary', 'primary', '#000000')
  const chevron = useFirstColour('colourNavChevron', 'colourWhite', '#FFFFFF')
  const hoursBackground = useFirstColour('colourHoursHeaderBackground')
  const { canvas } = useZuActivePalette()
  const queueBar = { element: 'fastTrackTitle', background, chevron }
  const colours = {
    colourPrimary: background,
    colourNavChevron: chevron,
    colourCanvas: canvas,
    colourHoursHeaderBackground: hoursBackground,
  }
  return (
    <Stack.Navigator {...stackDefaults}>
      <Stack.Screen name="HomeScreen" component={HomeScreen} />
      {homeDetailScreens(Stack, colours)}
      <Stack.Screen name="EventDetailScreen" component={ComingScreen} />
      <Stack.Screen name="PatrolScreen" component={ComingScreen} options={{ animation: 'slide_from_left' }} />
      <Stack.Screen
        name="ScanScreen"
        component={ScanScreen}
        options={backBar({ textId: 'ScanCode', element: 'scanTitle', background, chevron })}
      />
      <Stack.Screen name="MessagingScreen" component={MessagingStackNavigator} options={{ animation: 'slide_from_right' }} />
      <Stack.Screen
        name="FastTrackActivationScreen"
        component={ComingScreen}
        options={backBar({ textId: 'FastTrackActivate', ...queueBar })}
      />
      <Stack.Screen
        name="FastTrackUseReservationScreen"
        component={ComingScreen}
        options={backBar({ textId: 'FastTrackUseReservation', ...queueBar })}
      />
    </Stack.Navigator>
  )
}
