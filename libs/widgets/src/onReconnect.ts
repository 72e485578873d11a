import { onNetwork } from '@device/network'
import type { Unsubscribe } from '@device/unsubscribe'

/** What has failed in a dead spot is worth another try as soon as the network is back. */
export function onReconnect(tryAgain: () => void): Unsubscribe {
  let wasAway = false
  return onNetwork(({ connected }) => {
    if (connected && wasAway) tryAgain()
    wasAway = connected === false
  })
}
