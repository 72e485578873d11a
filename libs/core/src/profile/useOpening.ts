import { useEffect, useRef } from 'react'

/**
 * The opening of a sheet that the guest is in, for work in it that may end when he has left: opened again it is another one, and
 * undefined while it is closed.
 */
export function useOpening(isOpen: boolean) {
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
