import type { RootState } from '@core/frame/start/createAppStore'
import { clearSelectedVenue, selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import type { StoreApi } from '@core/state/store/store'
import { showRoot } from '@core/ui/navigation/navigationRef'

/** With a single venue there is nothing to go back to. */
export const canLeaveVenue = (state: RootState) => selectAvailableVenues(state).length > 1 && Boolean(selectSelectedVenue(state))

/** Back to the choice of a venue. False where there is none. */
export function leaveVenue({ getState, dispatch }: StoreApi): boolean {
  if (!canLeaveVenue(getState())) return false
  dispatch(clearSelectedVenue())
  showRoot('BrandStack')
  return true
}
