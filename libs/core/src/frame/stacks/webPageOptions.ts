import type { Routes } from '@core/ui/navigation/routes'
import type { RouteProp } from '@react-navigation/native'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'

type Page = { route: RouteProp<Routes, 'ExternalWebviewScreen'> }

/** Sheets slide up over the current screen; full pages slide in from the side. */
export const webPageOptions = ({ route }: Page): NativeStackNavigationOptions =>
  route.params.presentationMode === 'sheetUp90'
    ? { presentation: 'transparentModal', animation: 'slide_from_bottom' }
    : { presentation: 'card', animation: 'slide_from_right' }
