import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { Platform } from 'react-native'
import type { Unsubscribe } from './unsubscribe'

/** `reachable`: whether the internet can be reached. `null` means unknown. `type` is for example "wifi", "cellular" or "none". */
export type Network = { connected: boolean | null; reachable: boolean | null; type: string }

let isConfigured = false

/**
 * Disables a request that the package sends to a third-party host every minute on iOS, to find out whether the internet is reachable.
 * Workaround: remove it when the package's native iOS code reports that.
 */
function configuredNetInfo() {
  if (!isConfigured) NetInfo.configure({ reachabilityShouldRun: () => false })
  isConfigured = true
  return NetInfo
}

function asNetwork({ isConnected, isInternetReachable, type }: NetInfoState): Network {
  // with that request disabled, the package always reports the internet as unreachable on iOS
  const isUnknown = Platform.OS === 'ios' && isConnected !== false
  return { connected: isConnected ?? null, reachable: isUnknown ? null : (isInternetReachable ?? null), type }
}

export async function network(): Promise<Network> {
  return asNetwork(await configuredNetInfo().fetch())
}

/** Calls `changed` with the current state first, then with each change. */
export function onNetwork(changed: (now: Network) => void): Unsubscribe {
  let last: Network | null = null
  // The package may still report the first state after the listener was removed.
  // Workaround: remove it when the package no longer does that.
  let ended = false
  const unsubscribe = configuredNetInfo().addEventListener((state) => {
    const now = asNetwork(state)
    const isSame = last?.connected === now.connected && last.reachable === now.reachable && last.type === now.type
    if (ended || isSame) return
    last = now
    changed(now)
  })
  return () => {
    ended = true
    unsubscribe()
  }
}
