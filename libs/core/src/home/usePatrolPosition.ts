import { describeFailure } from '@core/state/store/describeFailure'
import { onAppState } from '@device/appState'
import { getCurrentPosition, type Position } from '@device/location'
import { checkPermission } from '@device/permission'
import { useEffect, useState } from 'react'

const readPosition = async () => ((await checkPermission('location')) === 'granted' ? await getCurrentPosition() : null)

/** The guest's position, read again when the app returns to the foreground. Does not request the permission. */
export function usePatrolPosition() {
  const [position, setPosition] = useState<Position | null>(null)
  const [isLoading, setIsLoading] = useState(true)
  const [checkCount, setCheckCount] = useState(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each check reads the position again
  useEffect(() => {
    let isCancelled = false
    setIsLoading(true)
    readPosition()
      .catch((error) => {
        console.error('Error checking location permission:', describeFailure(error))
        return null
      })
      .then((position) => {
        if (isCancelled) return
        setPosition(position)
        setIsLoading(false)
      })
    return () => {
      isCancelled = true
    }
  }, [checkCount])

  useEffect(() => onAppState((now) => now === 'active' && setCheckCount((last) => last + 1)), [])
  return { position, isLoading, checkAgain: () => setCheckCount((last) => last + 1) }
}
