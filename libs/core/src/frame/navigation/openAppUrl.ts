import { navigationRef } from '@core/ui/navigation/navigationRef'
import type { RootRoutes } from '@core/ui/navigation/routes'
import { appUrl } from '@device/links'
import { getActionFromState, getStateFromPath, type PathConfigMap } from '@react-navigation/native'

const screens: PathConfigMap<RootRoutes> = {
  MainTabs: {
    screens: {
      Home: 'home',
      Map: 'map',
      Messaging: { screens: { FullScreenMessage: 'messaging/:messageId' } },
      Profile: 'profile',
      Info: 'info',
      Store: 'store',
      Plan: 'plan',
      Tipboard: 'tipboard',
    },
  },
}

/**
 * Opens the tab or message that the path of one of the app's own URLs names: "scheme://map" on phones, "https://host/map" in browsers.
 * Messages open only in brands with a `Messaging` tab. Does nothing during onboarding, or if the path names neither, such as the redirect
 * after a sign-in. `hasWaited` means that the URL arrived before the app could open it. It then works only if the tabs are already shown,
 * because it must not change the root screen.
 */
export function openAppUrl(url: string, { hasWaited = false } = {}) {
  const prefix = appUrl('')
  const root = navigationRef.getRootState()
  const shownRoot = root?.routes[root.index]?.name
  if (!url.startsWith(prefix) || !shownRoot || shownRoot === 'Onboarding' || (hasWaited && shownRoot !== 'MainTabs')) return

  // drop the query: React Navigation passes it on as params, so "?screen=…" could open any screen without its required params
  const path = url.slice(prefix.length).replace(/[?#].*/s, '')
  const state = getStateFromPath(path, { screens })
  const action = state && getActionFromState(state, { screens })
  if (action) navigationRef.dispatch(action)
}
