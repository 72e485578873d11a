import { LottieAnimation, type LottieAnimationProps } from '@device/lottieAnimation'
import { NavigationContext } from '@react-navigation/native'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { type ComponentRef, useContext, useEffect, useRef } from 'react'

/** Plays an animation once, from the start, whenever its screen gets the focus. */
export function PlayedOnFocus({ document }: Pick<LottieAnimationProps, 'document'>) {
  const player = useRef<ComponentRef<typeof LottieAnimation>>(null)
  const isReduced = useReducedMotion()
  // undefined outside a navigator
  const navigation = useContext(NavigationContext)

  useEffect(() => {
    if (isReduced) return
    let frame = 0
    const reset = () => {
      cancelAnimationFrame(frame)
      player.current?.reset()
    }
    const start = () => {
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(() => {
        player.current?.reset()
        player.current?.play()
      })
    }
    if (!navigation || navigation.isFocused()) start()
    const unsubscribers = [navigation?.addListener('focus', start), navigation?.addListener('blur', reset)]
    return () => {
      reset()
      for (const unsubscribe of unsubscribers) unsubscribe?.()
    }
  }, [navigation, isReduced])

  return <LottieAnimation ref={player} document={document} />
}
