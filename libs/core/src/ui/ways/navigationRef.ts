import { createNavigationContainerRef } from '@react-navigation/native'
import type { RootRoutes } from './routes'

/** The way to the navigators for code that stands in none. Until they are there it does nothing. */
export const navigationRef = createNavigationContainerRef<RootRoutes>()

/** Replaces whatever is shown. */
export function showRoot(name: 'BrandStack' | 'Onboarding' | 'MainTabs') {
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name }] })
}
