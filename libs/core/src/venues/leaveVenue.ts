import type { RootState } from '@core/frame/start/createAppStore'
import { clearSelectedVenue, selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import type { StoreApi } from '@core/state/store/store'
import { replaceRoot } from '@core/ui/navigation/navigationRef'

/** An app with a single venue has no list of venues to return to. */
export const canLeaveVenue = (state: RootState) => selectAvailableVenues(state).length > 1 && Boolean(selectSelectedVenue(state))

/** Opens the list of venues. Returns false if there is no such list, or if the guest is not in a venue. */
export function leaveVenue({ getState, dispatch }: StoreApi): boolean {
  if (!canLeaveVenue(getState())) return false
  dispatch(clearSelectedVenue())
  replaceRoot('BrandStack')
  return true
}
