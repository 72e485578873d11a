import { describeFailure } from '@core/state/store/describeFailure'
import { onAppState } from '@device/appState'
import { getCurrentPosition, type Position } from '@device/location'
import { checkPermission } from '@device/permission'
import { useEffect, useState } from 'react'

const readFix = async () => ((await checkPermission('location')) === 'granted' ? await getCurrentPosition() : null)

/** The guest's position, read again when the app returns to the foreground. Does not request the permission. */
export function usePatrolPosition() {
  const [fix, setFix] = useState<Position | null>(null)
  const [isLoading, setIsLoading] = useState(true)
  const [check, setCheck] = useState(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each check reads the position again
  useEffect(() => {
    let isOver = false
    setIsLoading(true)
    readFix()
      .catch((error) => {
        console.error('Error checking location permission:', describeFailure(error))
        return null
      })
      .then((found) => {
        if (isOver) return
        setFix(found)
        setIsLoading(false)
      })
    return () => {
      isOver = true
    }
  }, [check])

  useEffect(() => onAppState((now) => now === 'active' && setCheck((last) => last + 1)), [])
  return { fix, isLoading, checkAgain: () => setCheck((last) => last + 1) }
}
