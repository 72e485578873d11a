import { useEffect, useEffectEvent } from 'react'
import { BackHandler } from 'react-native'

/** Android's way back closes what is open, before it leads anywhere. */
export function useCloseOnBack(isOpen: boolean, close: () => void) {
  const onBack = useEffectEvent(close)
  useEffect(() => {
    if (!isOpen) return
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onBack()
      return true
    })
    return () => subscription.remove()
  }, [isOpen])
}
