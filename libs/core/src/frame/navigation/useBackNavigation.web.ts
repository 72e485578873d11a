import { useAppStore } from '@core/state/store/store'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { canLeaveVenue, leaveVenue } from '@core/venues/leaveVenue'
import type { NavigationState, PartialState } from '@react-navigation/native'
import { useEffect } from 'react'

type State = NavigationState | PartialState<NavigationState>

/** How many times the guest can go back inside. Tabs are left in the order in which they were opened. */
function stepsIn(state?: State): number {
  if (!state) return 0
  const tabs = state.type === 'tab' ? (state.history as { key: string }[] | undefined) : undefined
  const behind = tabs
    ? tabs.map(({ key }) => state.routes.find((route) => route.key === key))
    : state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1)
  return behind.reduce((steps, route) => steps + stepsIn(route?.state), behind.length - 1)
}

/** What lies over the screens goes first, as by the Escape key. Says whether there was anything. */
function leaveLayer() {
  const layer = [...document.querySelectorAll<HTMLDialogElement>('dialog:modal:not([inert])')].at(-1)
  if (layer?.dispatchEvent(new Event('cancel', { cancelable: true }))) layer.close()
  return layer !== undefined
}

/**
 * The browser's back button goes the app's own way back, one entry of the history for each step. The address stays as it is:
 * what screens are given has no place in it.
 */
export function useBackNavigation() {
  const store = useAppStore()
  useEffect(() => {
    let at: number = history.state?.step ?? 0
    // while the browser is on its way to an earlier entry
    let isTravelling = false

    /** To the entry itself, not so many back: framed pages have left entries in between that lead nowhere and tell nobody. */
    function travel(steps: number) {
      isTravelling = true
      const { navigation } = window
      const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps]
      if (!navigation || !entry) return history.go(steps)
      // the guest's own step back may come first: then it counts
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
