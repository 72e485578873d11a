import { DrawnAnimation, type DrawnAnimationProps } from '@device/drawnAnimation'
import { NavigationContext } from '@react-navigation/native'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { type ComponentRef, useContext, useEffect, useRef } from 'react'

/** An animation that runs once, from its first frame, whenever the screen comes up on which it stands. */
export function PlayedOnFocus({ document }: Pick<DrawnAnimationProps, 'document'>) {
  const player = useRef<ComponentRef<typeof DrawnAnimation>>(null)
  const isStill = useReducedMotion()
  // there is none where a brand is shown without its screens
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
