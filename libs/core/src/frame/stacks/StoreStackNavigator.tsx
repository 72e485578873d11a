import { useZuComponents } from '@core/brand/components'
import { filled } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import type { WebPageParams } from '@core/ui/navigation/routes'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { BagIcon } from 'phosphor-react-native/src/icons/Bag'
import { ExternalWebviewScreen } from './ExternalWebviewScreen'
import { headerWithBack } from './headerWithBack'
import { withoutSwipeBack } from './stackDefaults'
import { webPageOptions } from './webPageOptions'

export type StoreRoutes = { StoreScreen: undefined; ExternalWebviewScreen: WebPageParams }

const Stack = createNativeStackNavigator<StoreRoutes>()

const FilledBag = filled(BagIcon)

export function StoreStackNavigator() {
  const { canvas } = useZuActivePalette()
  const iconColour = useFirstColour('colourScreenHeaderIcon', 'colourPrimary')
  const StoreScreen = useZuComponents('StoreScreen')
  // not a `textId`, so brands cannot replace this text
  const title = <ScreenHeaderTitle text="Store" element="storeTitle" Icon={FilledBag} iconColour={iconColour} adjustsFontSizeToFit />
  return (
    <Stack.Navigator {...withoutSwipeBack}>
      <Stack.Screen name="StoreScreen" options={headerWithBack(title, { background: canvas, hasBack: false })}>
        {() => StoreScreen && <StoreScreen />}
      </Stack.Screen>
      <Stack.Screen name="ExternalWebviewScreen" component={ExternalWebviewScreen} options={webPageOptions} />
    </Stack.Navigator>
  )
}
