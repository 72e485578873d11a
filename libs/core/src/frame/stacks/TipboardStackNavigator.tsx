import { TipboardNativeScreen } from '@core/guide/TipboardNativeScreen'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type EventDetailRoutes, eventDetailScreens } from './eventScreens'
import { type QueueGuideRoutes, queueGuideScreens } from './queueScreens'
import { stackDefaults } from './stackDefaults'
import { useStackHeaderColours } from './useStackHeaderColours'

export type TipboardRoutes = QueueGuideRoutes &
  EventDetailRoutes & {
    TipboardScreen: { categoryId?: string; poiId?: string; sortKey?: string } | undefined
  }

const Stack = createNativeStackNavigator<TipboardRoutes>()

/** The park guide. */
export function TipboardStackNavigator() {
  const colours = useStackHeaderColours()
  return (
    <Stack.Navigator {...stackDefaults}>
      <Stack.Screen name="TipboardScreen" component={TipboardNativeScreen} />
      {queueGuideScreens(colours)}
      {eventDetailScreens}
    </Stack.Navigator>
  )
}
