import { useEffect, useRef } from 'react'

/**
 * An object for each time that a sheet is opened, and undefined while it is closed. Work that takes a while, such as saving, keeps the one
 * that it began in: at its end another one says that the guest has closed the sheet meanwhile, or opened it again.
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
