import { animateTo } from '@widgets/animateTo'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, Easing } from 'react-native'

const SLIDE_MS = 4000

/** Whether a slideshow has played to its end. After that, none starts automatically until the app restarts. */
let hasPlayed = false

/** Fades from slide to slide: first automatically through all of them, then only on request. */
export function useSlideshow(count: number) {
  const isReduced = useReducedMotion()
  const [index, setIndex] = useState(0)
  const [isAutoplayOn, setAutoplayOn] = useState(() => count > 1 && !hasPlayed)
  const [fade] = useState(() => new Animated.Value(1))
  const isFading = useRef(false)
  const isPlaying = isAutoplayOn && !isReduced && count > 1

  function moveTo(slide: number) {
    const target = ((slide % count) + count) % count
    if (isFading.current || !count || target === index) return
    isFading.current = true
    const ms = isReduced ? 75 : 280
    animateTo(fade, 0, ms, Easing.out(Easing.quad)).start(() => {
      setIndex(target)
      animateTo(fade, 1, ms, Easing.in(Easing.quad)).start(() => {
        isFading.current = false
      })
    })
  }

  const showNext = useEffectEvent(() => {
    moveTo(index + 1)
    if ((index + 1) % count) return
    hasPlayed = true
    setAutoplayOn(false)
  })
  // restart the timer after a manual change, so that the next slide stays for its full time
  // biome-ignore lint/correctness/useExhaustiveDependencies: restarts with each slide
  useEffect(() => {
    if (!isPlaying) return
    const timer = setInterval(showNext, SLIDE_MS)
    return () => clearInterval(timer)
  }, [isPlaying, index, count])

  return { index, fade, isPlaying, moveTo }
}
