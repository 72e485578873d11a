import { animateTo } from '@widgets/animateTo'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useState } from 'react'
import { Animated, Easing } from 'react-native'

/** State and animations of the venue menu. The card closes first, then the layer that contains the card and the close button. */
export function useVenueMenu() {
  const [phase, setPhase] = useState<'collapsed' | 'expanded' | 'leaving'>('collapsed')
  const [card] = useState(() => new Animated.Value(0))
  const [layer] = useState(() => new Animated.Value(0))
  const isReduced = useReducedMotion()

  const open = () => {
    setPhase('expanded')
    animateTo(card, 1, isReduced ? 150 : 320, Easing.out(Easing.cubic)).start()
    animateTo(layer, 1, isReduced ? 150 : 260).start()
  }

  /** Calls `onClosed` after the card has disappeared, but not if the animation is interrupted. */
  const close = (onClosed?: () => void) =>
    animateTo(card, 0, isReduced ? 150 : 160, Easing.in(Easing.cubic)).start(({ finished }) => {
      if (!finished) return
      setPhase('leaving')
      animateTo(layer, 0, 130).start((fade) => fade.finished && setPhase('collapsed'))
      onClosed?.()
    })

  const between = (hidden: number, shown: number) => card.interpolate({ inputRange: [0, 1], outputRange: [hidden, shown] })
  return {
    isExpanded: phase === 'expanded',
    isMounted: phase !== 'collapsed',
    open,
    close,
    layerStyle: { opacity: layer },
    cardStyle: { opacity: card, transform: isReduced ? [] : [{ translateY: between(14, 0) }, { scale: between(0.97, 1) }] },
  }
}
