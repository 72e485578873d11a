import { prompt } from '@core/state/session/useOIDCAuth'
import { selectBrandVenueId } from '@core/state/store/app'
import { type StoreApi, useAppStore } from '@core/state/store/store'
import { getCurrentRouteKey } from '@core/ui/navigation/navigationRef'
import { enterVenue } from '@core/venues/enterVenue'
import { returnedSignIn } from '@device/signInWindow'
import { useEffect } from 'react'

/**
 * In browsers with a single window, the sign-in page replaces the app, which then starts again with the result. Completes such a sign-in
 * and, even if it was cancelled or has failed, opens the profile, in the guest's previous venue if there was one. For new guests, the first
 * onboarding step completes it instead. `canOpenScreens`: the navigation is ready and onboarding is done.
 */
export function useCompleteSignInAfterRedirect(canOpenScreens: boolean) {
  const store = useAppStore()
  useEffect(() => {
    if (canOpenScreens) completeSignIn(store)
  }, [store, canOpenScreens])
}

async function completeSignIn(store: StoreApi) {
  const returned = returnedSignIn()
  if (!returned) return
  const routeKey = getCurrentRouteKey()
  const isSignupFlow = false
  // completes the sign-in without showing the page again; a failure has already been logged
  await prompt(store, isSignupFlow).catch(() => {})
  // the guest has opened another screen meanwhile
  if (getCurrentRouteKey() !== routeKey) return
  const venueId = returned.venueId ?? selectBrandVenueId(store.getState())
  enterVenue(store, venueId, () => ({ tab: 'Profile', brandLevelTarget: { screen: 'ProfileStack' } }))
}
