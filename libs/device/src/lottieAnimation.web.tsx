import player, { type AnimationItem } from 'lottie-web/build/player/lottie_light'
import { useImperativeHandle, useLayoutEffect, useRef } from 'react'
import type { LottieAnimationProps } from './lottieAnimation'

// Not lottie-react-native, although it supports browsers: it downloads its player from a third-party host, and does not fill its parent
// until it supports `resizeMode` there.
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
      // The player modifies its input, so it gets a copy. It is made by JSON, because `structuredClone` preserves shared references.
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
