import type { BrandRoutes } from '@core/frame/stacks/BrandStackNavigator'
import { navigationRef } from '@core/ui/ways/navigationRef'
import type { RootRoutes, ScreenTarget, TabStacks } from '@core/ui/ways/routes'
import { getInitialStackScreenName } from './getInitialStackScreenName'

/** A tab's stack with the target on top; below it the tab's first screen, so that there is a way back. */
function stackWith(tab: string, { screen, params }: { screen: string; params?: object }) {
  const first = getInitialStackScreenName(tab)
  return { routes: [...(screen === first ? [] : [{ name: first }]), { name: screen, params }] }
}

/** In the tabs that are there. A screen that the tab already holds is gone back to. */
export function openInTabs<Tab extends keyof TabStacks>(tab: Tab, target?: ScreenTarget<TabStacks[Tab]>) {
  const inTab = target && { ...target, initial: false, pop: true }
  // a sheet over the tabs closes; without "pop" the tabs would be opened a second time, over it
  navigationRef.navigate('MainTabs', { screen: tab, params: inTab } as RootRoutes['MainTabs'], { pop: true })
}

/** In new tabs, in the same breath as a change of venue: whoever looks next finds the new venue's tabs in place, and lets them stay. */
export function openInNewTabs<Tab extends keyof TabStacks>(tab: Tab, target?: ScreenTarget<TabStacks[Tab]>) {
  const state = { routes: [{ name: tab, state: target && stackWith(tab, target) }] }
  navigationRef.reset({ index: 0, routes: [{ name: 'MainTabs', state }] })
}

/** At the brand level, above the choice of a venue. */
export function openAtBrandLevel({ screen, params }: ScreenTarget<BrandRoutes>) {
  navigationRef.reset({
    index: 0,
    routes: [{ name: 'BrandStack', state: { routes: [{ name: 'BrandVenueSelector' }, { name: screen, params }] } }],
  })
}
