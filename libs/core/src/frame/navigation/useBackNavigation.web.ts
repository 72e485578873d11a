import { useAppStore } from '@core/state/store/store'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { canLeaveVenue, leaveVenue } from '@core/venues/leaveVenue'
import type { NavigationState, PartialState } from '@react-navigation/native'
import { useEffect } from 'react'

type State = NavigationState | PartialState<NavigationState>

/** Counts how many times the guest can go back in the app, including to the tabs that they have visited. */
function stepsIn(state?: State): number {
  if (!state) return 0
  const tabs = state.type === 'tab' ? (state.history as { key: string }[] | undefined) : undefined
  const behind = tabs
    ? tabs.map(({ key }) => state.routes.find((route) => route.key === key))
    : state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1)
  return behind.reduce((steps, route) => steps + stepsIn(route?.state), behind.length - 1)
}

/** Closes the topmost modal, as the Escape key does. Returns whether there was one. */
function leaveLayer() {
  const layer = [...document.querySelectorAll<HTMLDialogElement>('dialog:modal:not([inert])')].at(-1)
  if (layer?.dispatchEvent(new Event('cancel', { cancelable: true }))) layer.close()
  return layer !== undefined
}

/**
 * Makes the browser's back button go back in the app, with one history entry for each step. The URL does not change, because it could not
 * hold the params of the screens.
 */
export function useBackNavigation() {
  const store = useAppStore()
  useEffect(() => {
    let at: number = history.state?.step ?? 0
    // true from a call of `travel` until its `popstate` event
    let isTravelling = false

    /** Names the history entry if possible: `history.go` also counts the entries of iframes, for which there is no `popstate` event. */
    function travel(steps: number) {
      isTravelling = true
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

    function follow() {
      if (isTravelling) return
      const steps = stepsIn(navigationRef.getRootState()) + (canLeaveVenue(store.getState()) ? 1 : 0)
      if (steps < at) return travel(steps - at)
      while (at < steps) {
        at += 1
        history.pushState({ step: at }, '')
      }
    }

    function arrive({ state }: PopStateEvent) {
      const before = at
      at = state?.step ?? 0
      if (isTravelling) isTravelling = false
      else if (at < before && leaveLayer()) return travel(before - at)
      else goBackInside(before - at)
      follow()
    }

    const end = navigationRef.addListener('state', follow)
    addEventListener('popstate', arrive)
    return () => {
      end()
      removeEventListener('popstate', arrive)
    }
  }, [store])
}
