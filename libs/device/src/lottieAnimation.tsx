import LottieView from 'lottie-react-native'
import { type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'

export type LottieAnimationProps = {
  /** a Lottie animation, as parsed JSON */
  document: object
  ref?: Ref<{
    /** plays once, from the current frame to the last */
    play(): void
    /** back to the first frame */
    reset(): void
  }>
}

/** A Lottie animation that covers its parent. Shows the first frame until `play` is called. */
export function LottieAnimation({ document, ref }: LottieAnimationProps) {
  const view = useRef<LottieView>(null)
  useImperativeHandle(ref, () => ({
    play: () => view.current?.play(),
    reset: () => view.current?.reset(),
  }))
  return (
    <LottieView
      ref={view}
      source={document as React.ComponentProps<typeof LottieView>['source']}
      autoPlay={false}
      loop={false}
      resizeMode="cover"
      style={StyleSheet.absoluteFill}
    />
  )
}
