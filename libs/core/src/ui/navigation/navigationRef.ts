import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
  type StackNavigationState,
} from '@react-navigation/native'
import type { RootRoutes } from './routes'

/** Navigation for code outside React components. Until the navigators are mounted (`isReady`), calls only log an error. */
export const navigationRef = createNavigationContainerRef<RootRoutes>()

/**
 * The `ref` of the navigation container. Android may open a new window before it closes the previous one, whose container must then not
 * detach that of the new window.
 */
export function attachNavigation(container: typeof navigationRef.current) {
  navigationRef.current = container
  return () => {
    if (navigationRef.current === container) navigationRef.current = null
  }
}

/**
 * Returns the keys of the nested routes down to the visible screen. Leaves out the first screen of each stack: in new tabs it gets its key
 * only when it renders, and the result would change although the guest has not navigated.
 */
function routeKeys(state?: NavigationState | PartialState<NavigationState>): string {
  const index = state?.index ?? 0
  const route = state?.routes[index]
  return route ? `${index > 0 ? route.key : ''} ${routeKeys(route.state)}` : ''
}

/** Identifies the visible screen. Compare it before and after a wait to find out whether the guest has navigated on. */
export function getCurrentRouteKey(): string {
  const root = navigationRef.getRootState()
  const rootRoute = root?.routes[root.index]
  return `${rootRoute?.key} ${routeKeys(rootRoute?.state)}`.trimEnd()
}

type Root = 'BrandStack' | 'Onboarding' | 'MainTabs'

/** Preloads the next root screen behind the visible one. */
export function preloadRoot(name: Root) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.preload(name))
}

/** Only `replace` uses a preloaded screen, and it replaces no more than the top one: there must be no others below. */
function canUsePreloaded(name: Root) {
  const { routes, preloadedRoutes } = navigationRef.getRootState() as StackNavigationState<RootRoutes>
  return routes.length === 1 && preloadedRoutes.some((route) => route.name === name)
}

/** Replaces the whole navigation state with this root, at its first screen unless a state is given. */
export function replaceRoot(name: Root, state?: PartialState<NavigationState>) {
  if (!navigationRef.isReady()) return
  if (!state && canUsePreloaded(name)) navigationRef.dispatch(StackActions.replace(name))
  else navigationRef.reset({ index: 0, routes: [{ name, state }] })
}
