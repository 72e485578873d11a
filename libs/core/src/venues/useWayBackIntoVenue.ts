import { useAppStore } from '@core/state/store/store'
import { navigationRef } from '@core/ui/ways/navigationRef'
import { useNavigationState, usePreventRemove } from '@react-navigation/native'
import { enterVenue } from './enterVenue'

/** For a page above all venues that a venue's own menu opens: a guest who has come from there goes back into his park. */
export function useWayBackIntoVenue() {
  const store = useAppStore()
  const cameFrom = useNavigationState(({ routes }) => (routes[0]?.params as { cameFrom?: string } | undefined)?.cameFrom)
  usePreventRemove(Boolean(cameFrom), ({ data: { action } }) => {
    const isBack = action.type === 'GO_BACK' || action.type === 'POP'
    if (!isBack || !enterVenue(store, cameFrom)) navigationRef.dispatch(action)
  })
}
