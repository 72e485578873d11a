import { prompt } from '@core/state/session/useOIDCAuth'
import { selectBrandVenueId } from '@core/state/store/app'
import { type StoreApi, useAppStore } from '@core/state/store/store'
import { getCurrentRouteKey } from '@core/ui/navigation/navigationRef'
import { enterVenue } from '@core/venues/enterVenue'
import { returnedSignIn } from '@device/signInWindow'
import { useEffect } from 'react'

/**
 * In a browser without a second window the sign-in page replaces the app, which then starts again with the answer. Completes the sign-in and
 * opens the profile in the venue where the guest was. For a new guest the first step of the welcome completes it.
 */
export function useSignInReturn(canShow: boolean) {
  const store = useAppStore()
  useEffect(() => {
    if (canShow) completeSignIn(store)
  }, [store, canShow])
}

async function completeSignIn(store: StoreApi) {
  const returned = returnedSignIn()
  if (!returned) return
  const place = getCurrentRouteKey()
  // the reason for a failure is in the log
  await prompt(store, false).catch(() => {})
  // the guest has gone on meanwhile
  if (getCurrentRouteKey() !== place) return
  const venueId = returned.venueId ?? selectBrandVenueId(store.getState())
  enterVenue(store, venueId, () => ({ tab: 'Profile', above: { screen: 'ProfileStack' } }))
}
