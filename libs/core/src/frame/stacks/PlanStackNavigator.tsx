import { useZuComponents } from '@core/brand/components'
import { filled } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { CalendarHeartIcon } from 'phosphor-react-native/src/icons/CalendarHeart'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'
import { type EventDetailRoutes, eventDetailScreens } from './eventScreens'
import { withoutSwipeBack } from './stackDefaults'

export type PlanRoutes = EventDetailRoutes & { PlanScreen: undefined }

const Stack = createNativeStackNavigator<PlanRoutes>()

const FilledPlan = filled(CalendarHeartIcon)

export function PlanStackNavigator() {
  const { canvas } = useZuActivePalette()
  const iconColour = useFirstColour('colourPrimary', 'primary', '#000000')
  const PlanScreen = useZuComponents('PlanScreen') ?? ComingScreen
  const title = <ScreenHeaderTitle textId="Plan" element="infoTitle" Icon={FilledPlan} iconColour={iconColour} />
  return (
    <Stack.Navigator {...withoutSwipeBack}>
      <Stack.Screen name="PlanScreen" component={PlanScreen} options={backBar(title, { background: canvas, hasBack: false })} />
      {eventDetailScreens}
    </Stack.Navigator>
  )
}
