import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
  type StackNavigationState,
} from '@react-navigation/native'
import type { RootRoutes } from './routes'

/** The way to the navigators for code that stands in none. Until they are there it does nothing. */
export const navigationRef = createNavigationContainerRef<RootRoutes>()

/** The way down to the screen in front. First screens leave no trace in it: those of new tabs may not be drawn yet. */
function routeKeys(state?: NavigationState | PartialState<NavigationState>): string {
  const index = state?.index ?? 0
  const route = state?.routes[index]
  return route ? `${index > 0 ? route.key : ''} ${routeKeys(route.state)}` : ''
}

/** Names the place where the guest is, for who waits and must not call him back from another. */
export function getCurrentRouteKey(): string {
  const root = navigationRef.getRootState()
  const shown = root?.routes[root.index]
  return `${shown?.key} ${routeKeys(shown?.state)}`.trimEnd()
}

type Root = 'BrandStack' | 'Onboarding' | 'MainTabs'

/** Draws the root that comes next behind the one that is shown. */
export function prepareRoot(name: Root) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.preload(name))
}

function isPrepared(name: Root) {
  const { routes, preloadedRoutes } = navigationRef.getRootState() as StackNavigationState<RootRoutes>
  return routes.length === 1 && preloadedRoutes.some((route) => route.name === name)
}

/** Replaces whatever is shown, by the root's first screen or by the screens that are given. */
export function showRoot(name: Root, state?: PartialState<NavigationState>) {
  if (!navigationRef.isReady()) return
  if (!state && isPrepared(name)) navigationRef.dispatch(StackActions.replace(name))
  else navigationRef.reset({ index: 0, routes: [{ name, state }] })
}
