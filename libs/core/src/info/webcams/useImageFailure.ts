import { onNetwork } from '@device/network'
import { useEffect, useState } from 'react'

/** Whether the image of a webcam has failed to load. If that happened offline, resets when the network returns, so that it loads again. */
export function useImageFailure(): [hasFailed: boolean, fail: () => void] {
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    if (!hasFailed) return
    // the first call comes immediately, and says whether the phone was offline when the image failed
    let wasOffline: boolean | undefined
    return onNetwork(({ connected }) => {
      if (wasOffline === undefined) wasOffline = connected === false
      if (wasOffline && connected) setFailed(false)
    })
  }, [hasFailed])
  return [hasFailed, () => setFailed(true)]
}
