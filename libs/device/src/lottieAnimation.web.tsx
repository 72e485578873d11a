import player, { type AnimationItem } from 'lottie-web/build/player/lottie_light'
import { useImperativeHandle, useLayoutEffect, useRef } from 'react'
import type { LottieAnimationProps } from './lottieAnimation'

// Does not use lottie-react-native: in browsers, that downloads its player from a third-party host and ignores `resizeMode`, so an
// animation would not fill its parent.
// Workaround: remove it when lottie-react-native does neither.
export function LottieAnimation({ document, ref }: LottieAnimationProps) {
  const box = useRef<HTMLDivElement>(null)
  const animation = useRef<AnimationItem>(null)
  useLayoutEffect(() => {
    if (!box.current) return
    const created = player.loadAnimation({
      container: box.current,
      renderer: 'svg',
      loop: false,
      autoplay: false,
      // The player modifies its input, so it gets a copy. An object that is used twice would be modified twice: JSON makes two of it, but
      // `structuredClone` would not.
      animationData: JSON.parse(JSON.stringify(document)),
      rendererSettings: { preserveAspectRatio: 'xMidYMid slice' },
    })
    animation.current = created
    return () => created.destroy()
  }, [document])
  useImperativeHandle(ref, () => ({
    play: () => animation.current?.play(),
    reset: () => animation.current?.goToAndStop(0, true),
  }))
  return <div ref={box} aria-hidden style={{ position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' }} />
}
