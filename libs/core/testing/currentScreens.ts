import { navigationRef } from '@core/ui/navigation/navigationRef'
import type { NavigationState, PartialState } from '@react-navigation/native'

function describe(state: NavigationState | PartialState<NavigationState>): string {
  const index = state.index ?? state.routes.length - 1
  const route = state.routes[index]
  const names = state.type === 'tab' ? [route?.name] : state.routes.slice(0, index + 1).map(({ name }) => name)
  const path = names.join(' > ')
  if (route?.state) return `${path} / ${describe(route.state)}`
  return route?.params ? `${path} ${JSON.stringify(route.params)}` : path
}

/**
 * Describes the current navigation state, from the root navigator inwards: each stack's routes up to the visible one, and the parameters of
 * the innermost screen. For example "MainTabs / Info / InfoScreen", or "A > B" if B covers A in the same stack.
 */
export const currentScreens = () => describe(navigationRef.getRootState()!)
