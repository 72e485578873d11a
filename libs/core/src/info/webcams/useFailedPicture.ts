import { onNetwork } from '@device/network'
import { useEffect, useState } from 'react'

/** Whether a camera's picture could not be had. One that was lost in a dead spot is asked for again when the network is back. */
export function useFailedPicture(): [hasFailed: boolean, fail: () => void] {
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    if (!hasFailed) return
    // the first call comes at once, and says whether there was a network when the picture failed
    let wasOffline: boolean | undefined
    return onNetwork(({ connected }) => {
      if (wasOffline === undefined) wasOffline = connected === false
      if (wasOffline && connected) setFailed(false)
    })
  }, [hasFailed])
  return [hasFailed, () => setFailed(true)]
}
