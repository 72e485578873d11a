import { navigationRef } from '@core/ui/ways/navigationRef'
import type { Routes } from '@core/ui/ways/routes'
import { getInitialStackScreenName } from './getInitialStackScreenName'

export type Target = { screen: keyof Routes; params?: object }

/** A tab's stack with the target on top; below it the tab's first screen, so that there is a way back. */
function stackWith(tab: string, { screen, params }: Target) {
  const first = getInitialStackScreenName(tab)
  return { routes: [...(screen === first ? [] : [{ name: first }]), { name: screen, params }] }
}

/** In the tabs that are there. A screen that the tab already holds is gone back to. */
export function openInTabs(tab: keyof Routes, target?: Target) {
  const inTab = target && { ...target, initial: false, pop: true }
  // a sheet over the tabs closes; without "pop" the tabs would be opened a second time, over it
  navigationRef.navigate('MainTabs', { screen: tab, params: inTab }, { pop: true })
}

/** In new tabs, in the same breath as a change of venue: whoever looks next finds the new venue's tabs in place, and lets them stay. */
export function openInNewTabs(tab: keyof Routes, target?: Target) {
  const state = { routes: [{ name: tab, state: target && stackWith(tab, target) }] }
  navigationRef.reset({ index: 0, routes: [{ name: 'MainTabs', state }] })
}

/** At the brand level, above the choice of a venue. */
export function openAtBrandLevel({ screen, params }: Target) {
  navigationRef.reset({
    index: 0,
    routes: [{ name: 'BrandStack', state: { routes: [{ name: 'BrandVenueSelector' }, { name: screen, params }] } }],
  })
}
