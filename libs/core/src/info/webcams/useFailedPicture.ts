import { onNetwork } from '@device/network'
import { useEffect, useState } from 'react'

/** Whether a camera's picture could not be had. One that was lost in a dead spot is asked for again when the network is back. */
export function useFailedPicture(): [hasFailed: boolean, fail: () => void] {
  const [hasFailed, setFailed] = useState(false)
  useEffect(() => {
    if (!hasFailed) return
    // told at once how it is now
    let wasAway: boolean | undefined
    return onNetwork(({ connected }) => {
      if (wasAway === undefined) wasAway = connected === false
      if (wasAway && connected) setFailed(false)
    })
  }, [hasFailed])
  return [hasFailed, () => setFailed(true)]
}
