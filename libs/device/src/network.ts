import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { Platform } from 'react-native'
import type { Unsubscribe } from './unsubscribe'

/** `null` means unknown. */
export type Network = { connected: boolean | null; reachable: boolean | null; type: string }

let isConfigured = false

/**
 * Disables a request that the package sends to a third-party host every minute on iOS, until its native code there reports whether the
 * internet is reachable.
 */
function configuredNetInfo() {
  if (!isConfigured) NetInfo.configure({ reachabilityShouldRun: () => false })
  isConfigured = true
  return NetInfo
}

function asNetwork({ isConnected, isInternetReachable, type }: NetInfoState): Network {
  // iOS does not report this, and without the request to that host the package returns false, until it returns `null`
  const isUnknown = Platform.OS === 'ios' && isConnected !== false
  return { connected: isConnected ?? null, reachable: isUnknown ? null : (isInternetReachable ?? null), type }
}

export async function network(): Promise<Network> {
  return asNetwork(await configuredNetInfo().fetch())
}

/** Calls `changed` with the current state first, then with each change. */
export function onNetwork(changed: (now: Network) => void): Unsubscribe {
  let last: Network | null = null
  let ended = false
  const unsubscribe = configuredNetInfo().addEventListener((state) => {
    const now = asNetwork(state)
    const isSame = last?.connected === now.connected && last.reachable === now.reachable && last.type === now.type
    // the package may still call the listener after it was removed, until its `remove` cancels a pending first state
    if (ended || isSame) return
    last = now
    changed(now)
  })
  return () => {
    ended = true
    unsubscribe()
  }
}
