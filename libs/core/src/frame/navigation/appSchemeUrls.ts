import { navigationRef } from '@core/ui/navigation/navigationRef'
import type { RootRoutes } from '@core/ui/navigation/routes'
import { appAddress } from '@device/links'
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
 * Follows an address under the app's own scheme, such as "…://map". One that started the app has no say in which root the guest
 * belongs in. Others, a sign-in's return among them, name no screen.
 */
export function openAppSchemeUrl(address: string, { startedApp = false } = {}) {
  const prefix = appAddress('')
  const root = navigationRef.getRootState()
  const shown = root?.routes[root.index]?.name
  if (!address.startsWith(prefix) || !shown || shown === 'Onboarding' || (startedApp && shown !== 'MainTabs')) return

  // the kit hands a query to the tab, whose stack would open any "screen" named there, without what that one needs
  const path = address.slice(prefix.length).replace(/[?#].*/s, '')
  const state = getStateFromPath(path, { screens })
  const action = state && getActionFromState(state, { screens })
  if (action) navigationRef.dispatch(action)
}
