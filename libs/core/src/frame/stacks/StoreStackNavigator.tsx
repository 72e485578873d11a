import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import type { Routes } from '@core/ui/ways/routes'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { BagIcon } from 'phosphor-react-native/src/icons/Bag'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'
import { ExternalWebviewScreen } from './ExternalWebviewScreen'
import { stackDefaults } from './stackDefaults'
import { webPageOptions } from './webPageOptions'

const Stack = createNativeStackNavigator<Routes>()

const FilledBag = (props: { color?: string; width?: number; height?: number }) => <BagIcon weight="fill" {...props} />

export function StoreStackNavigator() {
  const { canvas } = useZuActivePalette()
  const iconColour = useFirstColour('colourScreenHeaderIcon', 'colourPrimary')
  const StoreScreen = useZuComponents('StoreScreen') ?? ComingScreen
  // the store's name is no text of the brand
  const bar = {
    text: 'Store',
    element: 'storeTitle',
    Icon: FilledBag,
    iconColour,
    background: canvas,
    adjustsFontSizeToFit: true,
    hasBack: false,
  }
  return (
    <Stack.Navigator {...stackDefaults} screenOptions={{ ...stackDefaults.screenOptions, gestureEnabled: false }}>
      <Stack.Screen name="StoreScreen" component={StoreScreen} options={backBar(bar)} />
      <Stack.Screen name="ExternalWebviewScreen" component={ExternalWebviewScreen} options={webPageOptions} />
    </Stack.Navigator>
  )
}
