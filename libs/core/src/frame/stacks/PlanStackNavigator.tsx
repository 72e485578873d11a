import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { FilledPlanIcon } from '@core/plan/FilledPlanIcon'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type EventDetailRoutes, eventDetailScreens } from './eventScreens'
import { headerWithBack } from './headerWithBack'
import { withoutSwipeBack } from './stackDefaults'

export type PlanRoutes = EventDetailRoutes & { PlanScreen: undefined }

const Stack = createNativeStackNavigator<PlanRoutes>()

export function PlanStackNavigator() {
  const { canvas } = useZuActivePalette()
  const iconColour = useFirstColour('colourPrimary', 'primary', '#000000')
  const PlanScreen = useZuComponents('PlanScreen')
  const title = <ScreenHeaderTitle textId="Plan" element="infoTitle" Icon={FilledPlanIcon} iconColour={iconColour} />
  return (
    <Stack.Navigator {...withoutSwipeBack}>
      <Stack.Screen name="PlanScreen" options={headerWithBack(title, { background: canvas, hasBack: false })}>
        {() => PlanScreen && <PlanScreen />}
      </Stack.Screen>
      {eventDetailScreens}
    </Stack.Navigator>
  )
}
