import type { End } from '@device/end'
import { onNetwork } from '@device/network'

/** What has failed in a dead spot is worth another try as soon as the network is back. */
export function onNetworkBack(tryAgain: () => void): End {
  let wasAway = false
  return onNetwork(({ connected }) => {
    if (connected && wasAway) tryAgain()
    wasAway = connected === false
  })
}
