import { selectVenueId } from '@core/state/content/venueSelection'
import { selectHasOnboarded } from '@core/state/session/permissions'
import { useAppSelector } from '@core/state/store/store'
import { navigationRef, replaceRoot } from '@core/ui/navigation/navigationRef'
import { useFirstStep } from '@core/welcome/firstStepContext'
import { useLayoutEffect, useState } from 'react'

/** Decides which root screen to show, and navigates to it whenever that changes. */
export function useRootNavigation(isNavigationReady: boolean, hasSeveralVenues: boolean) {
  const hasOnboarded = useAppSelector(selectHasOnboarded)
  const venueId = useAppSelector(selectVenueId)
  const [hasWaitedForLink, setWaitedForLink] = useState(false)

  let root: 'Onboarding' | 'BrandStack' | 'MainTabs' = 'MainTabs'
  if (!hasOnboarded) root = 'Onboarding'
  else if (hasSeveralVenues && !venueId) root = 'BrandStack'

  // The first onboarding step also shows if storage was unreadable at start. Hide it if the restored state says that onboarding is done.
  const { isShown: isFirstStepShown, finish } = useFirstStep()
  useLayoutEffect(() => {
    if (isFirstStepShown && root !== 'Onboarding') finish()
  }, [isFirstStepShown, root, finish])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a link may open another root screen, which stays until one of these changes
  useLayoutEffect(() => {
    if (!isNavigationReady) return
    // wait for one render, in which the link that started the app may open its own screen
    if (!hasWaitedForLink) return setWaitedForLink(true)
    const rootState = navigationRef.getRootState()
    if (rootState && rootState.routes[rootState.index]?.name !== root) replaceRoot(root)
  }, [isNavigationReady, hasWaitedForLink, hasOnboarded, hasSeveralVenues, venueId])

  return root
}
