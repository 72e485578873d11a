import { onNetwork } from '@device/network'
import type { Unsubscribe } from '@device/unsubscribe'

/** For requests that failed offline: runs them again when the network is back. */
export function onReconnect(tryAgain: () => void): Unsubscribe {
  let wasAway = false
  return onNetwork(({ connected }) => {
    if (connected && wasAway) tryAgain()
    wasAway = connected === false
  })
}
