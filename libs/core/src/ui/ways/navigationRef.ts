import { createNavigationContainerRef, type NavigationState, type PartialState } from '@react-navigation/native'
import type { RootRoutes } from './routes'

/** The way to the navigators for code that stands in none. Until they are there it does nothing. */
export const navigationRef = createNavigationContainerRef<RootRoutes>()

/** Replaces whatever is shown, by the root's first screen or by the screens that are given. */
export function showRoot(name: 'BrandStack' | 'Onboarding' | 'MainTabs', state?: PartialState<NavigationState>) {
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name, state }] })
}
