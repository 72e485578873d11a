import { useEffect, useRef } from 'react'

/**
 * Returns a ref to an object that is new each time the sheet opens, and undefined while it is closed. Async work such as saving compares it
 * before and after, to know whether the guest has closed or reopened the sheet meanwhile.
 */
export function useOpenToken(isOpen: boolean) {
  const opening = useRef<object>(undefined)
  useEffect(() => {
    if (!isOpen) return
    opening.current = {}
    return () => {
      opening.current = undefined
    }
  }, [isOpen])
  return opening
}
