import { navigationRef } from '@core/ui/ways/navigationRef'
import type { NavigationState, PartialState } from '@react-navigation/native'

function describe(state: NavigationState | PartialState<NavigationState>): string {
  const index = state.index ?? state.routes.length - 1
  const route = state.routes[index]
  const names = state.type === 'tab' ? [route?.name] : state.routes.slice(0, index + 1).map(({ name }) => name)
  const inner = route?.state ? ` / ${describe(route.state)}` : route?.params ? ` ${JSON.stringify(route.params)}` : ''
  return names.join(' > ') + inner
}

/** The screens in front from the root inwards, each after those below it, and what the last was given. */
export const shown = () => describe(navigationRef.getRootState()!)
