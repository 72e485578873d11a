import type { RootState } from '@core/frame/start/createAppStore'
import { clearSelectedVenue, selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import type { StoreApi } from '@core/state/store/store'
import { replaceRoot } from '@core/ui/navigation/navigationRef'

/** An app with a single venue has no choice of a venue to return to. */
export const canLeaveVenue = (state: RootState) => selectAvailableVenues(state).length > 1 && Boolean(selectSelectedVenue(state))

/** Returns the guest to the choice of a venue. Returns false if there is none. */
export function leaveVenue({ getState, dispatch }: StoreApi): boolean {
  if (!canLeaveVenue(getState())) return false
  dispatch(clearSelectedVenue())
  replaceRoot('BrandStack')
  return true
}
