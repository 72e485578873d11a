import type { RootRoutes } from '@core/ui/ways/routes'
import { createNativeStackNavigator } from '@react-navigation/native-stack'

/** Holds the roots of the app, one in front. */
export const createRootStack = () => createNativeStackNavigator<RootRoutes>()
