import { onNetwork } from '@device/network'
import type { Unsubscribe } from '@device/unsubscribe'

/** For requests that failed offline: calls `retry` each time the phone has a network again. */
export function onReconnect(retry: () => void): Unsubscribe {
  let wasOffline = false
  return onNetwork(({ connected }) => {
    if (connected && wasOffline) retry()
    wasOffline = connected === false
  })
}
