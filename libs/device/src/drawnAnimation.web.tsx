import player, { type AnimationItem } from 'lottie-web/build/player/lottie_light'
import { useImperativeHandle, useLayoutEffect, useRef } from 'react'
import type { DrawnAnimationProps } from './drawnAnimation'

// the phone's package has a browser half too, which fetches its player from a foreign host and does not cover its box, until it heeds
// `resizeMode`
export function DrawnAnimation({ document, ref }: DrawnAnimationProps) {
  const box = useRef<HTMLDivElement>(null)
  const animation = useRef<AnimationItem>(null)
  useLayoutEffect(() => {
    if (!box.current) return
    const created = player.loadAnimation({
      container: box.current,
      renderer: 'svg',
      loop: false,
      autoplay: false,
      // The player writes into what it is given, so it gets a copy. Made by JSON, since `structuredClone` keeps shared objects shared.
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
