import type { BrandRoutes } from '@core/frame/stacks/BrandStackNavigator'
import { getInitialStackScreenName } from './getInitialStackScreenName'
import { navigationRef, showRoot } from './navigationRef'
import type { RootRoutes, ScreenTarget, TabStacks } from './routes'

/** A tab's stack with the target on top; below it the tab's first screen, so that there is a way back. */
function stackWith(tab: string, { screen, params }: { screen: string; params?: object }) {
  const first = getInitialStackScreenName(tab)
  return { routes: [...(screen === first ? [] : [{ name: first }]), { name: screen, params }] }
}

const findTabs = () => navigationRef.getRootState()?.routes.find(({ name }) => name === 'MainTabs')

function shownTab() {
  const tabs = findTabs()?.state
  return tabs?.routes[tabs.index ?? 0]?.name as keyof TabStacks | undefined
}

/**
 * In the tabs that are open. If the tab already holds the screen, the guest goes back to it. Above all venues no tabs are open: the new
 * ones hold this screen alone, so that the way back leads to where the guest was.
 */
export function openInTabs<Tab extends keyof TabStacks>(tab: Tab, target?: ScreenTarget<TabStacks[Tab]>) {
  const inTab = target && { ...target, initial: !findTabs(), pop: true }
  // a sheet over the tabs closes; without "pop" the tabs would be opened a second time, over it
  navigationRef.navigate('MainTabs', { screen: tab, params: inTab } as RootRoutes['MainTabs'], { pop: true })
}

/** In new tabs, at a venue's first screen if no other is named. */
export function openInNewTabs<Tab extends keyof TabStacks>(tab?: Tab, target?: ScreenTarget<TabStacks[Tab]>) {
  showRoot('MainTabs', tab && { routes: [{ name: tab, state: target && stackWith(tab, target) }] })
}

/** At the brand level, above the choice of a venue. `cameFrom` is the venue that the guest leaves for it. */
export function openAtBrandLevel(target?: ScreenTarget<BrandRoutes>, cameFrom?: string) {
  const chooser = { name: 'BrandVenueSelector', params: cameFrom ? { cameFrom, tab: shownTab() } : undefined }
  showRoot('BrandStack', target && { routes: [chooser, { name: target.screen, params: target.params }] })
}
