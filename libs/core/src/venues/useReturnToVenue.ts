import type { BrandRoutes } from '@core/frame/stacks/BrandStackNavigator'
import { useAppStore } from '@core/state/store/store'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { useNavigationState, usePreventRemove } from '@react-navigation/native'
import { enterVenue } from './enterVenue'

const noOrigin = { cameFrom: undefined, tab: undefined }

/** If the guest has opened this page of the brand level from inside a venue, back navigation returns them to that venue and tab. */
export function useReturnToVenue() {
  const store = useAppStore()
  const { cameFrom, tab } = useNavigationState(({ routes }) => (routes[0]?.params as BrandRoutes['BrandVenueSelector']) ?? noOrigin)
  usePreventRemove(Boolean(cameFrom), ({ data: { action } }) => {
    const isBack = action.type === 'GO_BACK' || action.type === 'POP'
    if (!isBack || !enterVenue(store, cameFrom, tab && (() => ({ tab })))) navigationRef.dispatch(action)
  })
}
