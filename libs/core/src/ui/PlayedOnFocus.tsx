import { DrawnAnimation, type DrawnAnimationProps } from '@device/drawnAnimation'
import { NavigationContext } from '@react-navigation/native'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { type ComponentRef, useContext, useEffect, useRef } from 'react'

/** Plays an animation once, from the start, whenever its screen gets the focus. */
export function PlayedOnFocus({ document }: Pick<DrawnAnimationProps, 'document'>) {
  const player = useRef<ComponentRef<typeof DrawnAnimation>>(null)
  const isStill = useReducedMotion()
  // undefined outside a navigator, for example when a brand is rendered without its screens
  const navigation = useContext(NavigationContext)

  useEffect(() => {
    if (isStill) return
    let frame = 0
    const rest = () => {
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
    const ends = [navigation?.addListener('focus', start), navigation?.addListener('blur', rest)]
    return () => {
      rest()
      for (const end of ends) end?.()
    }
  }, [navigation, isStill])

  return <DrawnAnimation ref={player} document={document} />
}
