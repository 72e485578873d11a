import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import type { Routes } from '@core/ui/ways/routes'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { CalendarHeartIcon } from 'phosphor-react-native/src/icons/CalendarHeart'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'
import { stackDefaults } from './stackDefaults'

const Stack = createNativeStackNavigator<Routes>()

const FilledPlan = (props: { color?: string; width?: number; height?: number }) => <CalendarHeartIcon weight="fill" {...props} />

export function PlanStackNavigator() {
  const { canvas } = useZuActivePalette()
  const iconColour = useFirstColour('colourPrimary', 'primary', '#000000')
  const PlanScreen = useZuComponents('PlanScreen') ?? ComingScreen
  const bar = { textId: 'Plan', element: 'infoTitle', Icon: FilledPlan, iconColour, background: canvas, hasBack: false }
  return (
    <Stack.Navigator {...stackDefaults} screenOptions={{ ...stackDefaults.screenOptions, gestureEnabled: false }}>
      <Stack.Screen name="PlanScreen" component={PlanScreen} options={backBar(bar)} />
      <Stack.Screen name="EventDetailScreen" component={ComingScreen} />
    </Stack.Navigator>
  )
}
