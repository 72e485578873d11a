import { useNavigation } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'
import { navigationRef } from './navigationRef'

const listen = (onChange: () => void) => navigationRef.addListener('state', onChange)

/**
 * Whether there is a way back. A screen is drawn before its stack holds it, and the navigation object stays the same when it does: who asks
 * that one while drawing keeps the first answer.
 */
export function useCanGoBack() {
  const navigation = useNavigation()
  return useSyncExternalStore(listen, () => navigation.canGoBack())
}
