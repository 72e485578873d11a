import { useAppStore } from '@core/state/store/store'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { canLeaveVenue, leaveVenue } from '@core/venues/leaveVenue'
import type { NavigationState, PartialState } from '@react-navigation/native'
import { useEffect } from 'react'

type State = NavigationState | PartialState<NavigationState>

/** Counts how many times the guest can go back in the app, including to the tabs that they have visited. */
function countSteps(state?: State): number {
  if (!state) return 0
  const tabs = state.type === 'tab' ? (state.history as { key: string }[] | undefined) : undefined
  const visited = tabs
    ? tabs.map(({ key }) => state.routes.find((route) => route.key === key))
    : state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1)
  return visited.reduce((steps, route) => steps + countSteps(route?.state), visited.length - 1)
}

/** Closes the topmost modal, as the Escape key does. Returns whether there was one. */
function closeTopModal() {
  const modal = [...document.querySelectorAll<HTMLDialogElement>('dialog:modal:not([inert])')].at(-1)
  if (modal?.dispatchEvent(new Event('cancel', { cancelable: true }))) modal.close()
  return modal !== undefined
}

/**
 * Makes the browser's back button go back in the app, with one history entry for each step. The forward button has no effect. The URL does
 * not change, because it could not hold the params of the screens.
 */
export function useBackNavigation() {
  const store = useAppStore()
  useEffect(() => {
    let currentStep: number = history.state?.step ?? 0
    // true from a call of `traverse` until its `popstate` event
    let isTraversing = false

    /** Uses the Navigation API if possible: `history.go` also counts the entries of iframes, for which there is no `popstate` event. */
    function traverse(steps: number) {
      isTraversing = true
      const { navigation } = window
      const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps]
      if (!navigation || !entry) return history.go(steps)
      // rejected if the guest goes back at the same time, which then takes precedence
      navigation.traverseTo(entry.key).committed?.catch(() => {})
    }

    function goBackInside(steps: number) {
      for (let step = 0; step < steps; step += 1)
        if (navigationRef.canGoBack()) navigationRef.goBack()
        else leaveVenue(store)
    }

    function syncHistory() {
      if (isTraversing) return
      const steps = countSteps(navigationRef.getRootState()) + (canLeaveVenue(store.getState()) ? 1 : 0)
      if (steps < currentStep) return traverse(steps - currentStep)
      while (currentStep < steps) {
        currentStep += 1
        history.pushState({ step: currentStep }, '')
      }
    }

    function handlePopState({ state }: PopStateEvent) {
      const previousStep = currentStep
      currentStep = state?.step ?? 0
      if (isTraversing) isTraversing = false
      // a modal has no history entry of its own, so return to the one that the guest has just left
      else if (currentStep < previousStep && closeTopModal()) return traverse(previousStep - currentStep)
      else goBackInside(previousStep - currentStep)
      syncHistory()
    }

    const unsubscribe = navigationRef.addListener('state', syncHistory)
    addEventListener('popstate', handlePopState)
    return () => {
      unsubscribe()
      removeEventListener('popstate', handlePopState)
    }
  }, [store])
}
