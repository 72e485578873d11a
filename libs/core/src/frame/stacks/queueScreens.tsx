import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import type { WebPageParams } from '@core/ui/ways/routes'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'
import type { StackHeaderColours } from './useStackHeaderColours'

type ReservationRoutes = { FastTrackUseReservationScreen: { reservationId: string } }
/** What the queue offers at an attraction. */
type AttractionAction = { attractionId: string; action: { title?: string } }

export type QueueHomeRoutes = ReservationRoutes & { FastTrackActivationScreen: undefined }
export type QueueGuideRoutes = ReservationRoutes & {
  FastTrackMakeReservationScreen: AttractionAction
  FastTrackBuyAddOnScreen: AttractionAction
  FastTrackStoreScreen: WebPageParams
}

const { Screen } = createNativeStackNavigator<QueueHomeRoutes & QueueGuideRoutes>()

const queueBar = ({ colourPrimary, colourNavChevron }: StackHeaderColours, title: { textId: string; text?: string }) =>
  backBar(<ScreenHeaderTitle element="fastTrackTitle" {...title} />, { background: colourPrimary, chevron: colourNavChevron })

const reservationScreen = (colours: StackHeaderColours) => (
  <Screen
    name="FastTrackUseReservationScreen"
    component={ComingScreen}
    options={queueBar(colours, { textId: 'FastTrackUseReservation' })}
  />
)

/** Behind the home card. */
export const queueHomeScreens = (colours: StackHeaderColours) => (
  <>
    <Screen name="FastTrackActivationScreen" component={ComingScreen} options={queueBar(colours, { textId: 'FastTrackActivate' })} />
    {reservationScreen(colours)}
  </>
)

/** Behind an attraction in the park guide. */
export const queueGuideScreens = (colours: StackHeaderColours) => (
  <>
    <Screen name="FastTrackMakeReservationScreen" component={ComingScreen} options={queueBar(colours, { textId: 'FastTrackReserve' })} />
    <Screen
      name="FastTrackBuyAddOnScreen"
      component={ComingScreen}
      options={({ route }) => queueBar(colours, { textId: 'FastTrackReserve', text: route.params.action.title })}
    />
    {reservationScreen(colours)}
    <Screen
      name="FastTrackStoreScreen"
      component={ComingScreen}
      options={{ presentation: 'transparentModal', animation: 'slide_from_bottom' }}
    />
  </>
)
