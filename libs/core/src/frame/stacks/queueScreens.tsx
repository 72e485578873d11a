import { FastTrackActivationScreen } from '@core/queue/FastTrackActivationScreen'
import { FastTrackBuyAddOnScreen } from '@core/queue/FastTrackBuyAddOnScreen'
import { FastTrackMakeReservationScreen } from '@core/queue/FastTrackMakeReservationScreen'
import { FastTrackUseReservationScreen } from '@core/queue/FastTrackUseReservationScreen'
import type { TandriAction } from '@core/queue/tandriResources'
import { textColourOn } from '@core/ui/iconColourOn'
import type { WebPageParams } from '@core/ui/navigation/routes'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { ExternalWebviewScreen } from './ExternalWebviewScreen'
import { headerWithBack } from './headerWithBack'
import type { StackHeaderColours } from './useStackHeaderColours'

type ReservationRoutes = { FastTrackUseReservationScreen: { reservationId: string } }
/** An action of the virtual queue at an attraction. */
type AttractionAction = { attractionId: string; action: TandriAction }

export type QueueHomeRoutes = ReservationRoutes & { FastTrackActivationScreen: undefined }
export type QueueGuideRoutes = ReservationRoutes & {
  FastTrackMakeReservationScreen: AttractionAction
  FastTrackBuyAddOnScreen: AttractionAction
  FastTrackStoreScreen: WebPageParams
}

type Title = { textId: string; text?: string }

const { Screen } = createNativeStackNavigator<QueueHomeRoutes & QueueGuideRoutes>()

/** Replaces the title's colour from the brand's text styles: in some brands it equals the header's background. */
const queueHeader = ({ colourPrimary = '#000000', colourNavChevron, colourCanvas = '#FFFFFF' }: StackHeaderColours, title: Title) =>
  headerWithBack(<ScreenHeaderTitle element="fastTrackTitle" colour={textColourOn(colourPrimary, colourCanvas)} {...title} />, {
    background: colourPrimary,
    chevron: colourNavChevron,
  })

const reservationScreen = (colours: StackHeaderColours) => (
  <Screen
    name="FastTrackUseReservationScreen"
    component={FastTrackUseReservationScreen}
    options={queueHeader(colours, { textId: 'FastTrackUseReservation' })}
  />
)

/** The queue screens in the home stack. The home card and the passes in the wallet open them. */
export const queueHomeScreens = (colours: StackHeaderColours) => (
  <>
    <Screen
      name="FastTrackActivationScreen"
      component={FastTrackActivationScreen}
      options={queueHeader(colours, { textId: 'FastTrackActivate' })}
    />
    {reservationScreen(colours)}
  </>
)

/** The screens that open from an attraction in the park guide. */
export const queueGuideScreens = (colours: StackHeaderColours) => (
  <>
    <Screen
      name="FastTrackMakeReservationScreen"
      component={FastTrackMakeReservationScreen}
      options={queueHeader(colours, { textId: 'FastTrackReserve' })}
    />
    <Screen
      name="FastTrackBuyAddOnScreen"
      component={FastTrackBuyAddOnScreen}
      options={({ route }) => queueHeader(colours, { textId: 'FastTrackReserve', text: route.params.action.title })}
    />
    {reservationScreen(colours)}
    <Screen
      name="FastTrackStoreScreen"
      component={ExternalWebviewScreen}
      options={{ presentation: 'transparentModal', animation: 'slide_from_bottom' }}
    />
  </>
)
