import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { Platform } from 'react-native'
import type { Unsubscribe } from './unsubscribe'

/** `null`: not known. */
export type Network = { connected: boolean | null; reachable: boolean | null; type: string }

let quiet = false

/** Left to itself, the package asks a foreign host every minute on an iPhone, until its native half there tells what can be reached. */
function quietNetInfo() {
  if (!quiet) NetInfo.configure({ reachabilityShouldRun: () => false })
  quiet = true
  return NetInfo
}

function asNetwork({ isConnected, isInternetReachable, type }: NetInfoState): Network {
  // an iPhone does not say, and without the question to that host the package answers "no", until it answers `null`
  const unasked = Platform.OS === 'ios' && isConnected !== false
  return { connected: isConnected ?? null, reachable: unasked ? null : (isInternetReachable ?? null), type }
}

export async function network(): Promise<Network> {
  return asNetwork(await quietNetInfo().fetch())
}

/** Tells the present state first, then each change. */
export function onNetwork(changed: (now: Network) => void): Unsubscribe {
  let last: Network | null = null
  let ended = false
  const stop = quietNetInfo().addEventListener((state) => {
    const now = asNetwork(state)
    const same = last?.connected === now.connected && last.reachable === now.reachable && last.type === now.type
    // the package may still answer after its own end, until its `remove` stops a first answer on its way
    if (ended || same) return
    last = now
    changed(now)
  })
  return () => {
    ended = true
    stop()
  }
}
