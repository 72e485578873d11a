import { onNetwork } from '@device/network'
import type { Unsubscribe } from '@device/unsubscribe'

/** For requests that failed offline: runs them again when the network is back. */
export function onReconnect(retry: () => void): Unsubscribe {
  let wasOffline = false
  return onNetwork(({ connected }) => {
    if (connected && wasOffline) retry()
    wasOffline = connected === false
  })
}
