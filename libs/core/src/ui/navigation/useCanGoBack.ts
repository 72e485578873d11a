import { useNavigation } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'
import { navigationRef } from './navigationRef'

const listen = (onChange: () => void) => navigationRef.addListener('state', onChange)

/**
 * Whether the guest can go back. A screen renders before its stack contains it, and the navigation object does not change afterwards:
 * `navigation.canGoBack()` during render would keep returning the first result.
 */
export function useCanGoBack() {
  const navigation = useNavigation()
  return useSyncExternalStore(listen, () => navigation.canGoBack())
}
