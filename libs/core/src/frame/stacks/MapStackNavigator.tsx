import { useFirstColour } from '@core/brand/useLook'
import { MapScreen } from '@core/map/MapScreen'
import { TrailsMapScreen } from '@core/map/TrailsMapScreen'
import type { NestedScreenTarget } from '@core/ui/navigation/routes'
import type { WebViewPresentationMode } from '@core/ui/pages/webPage'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { View } from 'react-native'
import { stackDefaults } from './stackDefaults'
import { type TrailTrackingRoutes, useTrailTrackingScreens } from './trailTrackingScreens'

export type MapScreenParams = {
  category?: string
  poiId?: string
  /** a new number reloads the map page, so that it focuses on the point again */
  focusRequestId?: number
  startWalkingDirections?: boolean
  backButton?: { accessibilityLabel: string; target: NestedScreenTarget }
  presentationMode?: WebViewPresentationMode
  /** the `type` or `name` of the map menu's entry that opened this screen; only for customers' own map screens */
  mapLabelText?: string
}

export type MapRoutes = TrailTrackingRoutes & {
  MapScreen: MapScreenParams | undefined
  TrailsMapScreen: { mapLabelText?: string } | undefined
}

const Stack = createNativeStackNavigator<MapRoutes>()

export function MapStackNavigator() {
  const backgroundColor = useFirstColour('colourPrimary', 'colourNav', 'primary', '#111827')
  const trailTrackingScreens = useTrailTrackingScreens()
  return (
    <Stack.Navigator {...stackDefaults}>
      <Stack.Screen name="MapScreen" component={MapScreen} options={{ animation: 'slide_from_right' }} />
      <Stack.Screen
        name="TrailsMapScreen"
        component={TrailsMapScreen}
        options={{ headerShown: true, gestureEnabled: false, header: () => <View style={{ height: 60, backgroundColor }} /> }}
      />
      {trailTrackingScreens}
    </Stack.Navigator>
  )
}
