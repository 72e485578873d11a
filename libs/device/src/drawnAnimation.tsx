import LottieView from 'lottie-react-native'
import { type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'

export type DrawnAnimationProps = {
  /** a vector animation in the JSON that After Effects writes with Bodymovin */
  document: object
  ref?: Ref<{
    /** once, from the frame that is shown to the last */
    play(): void
    /** back to the first frame */
    reset(): void
  }>
}

/** Covers its box and shows the first frame until someone plays it. */
export function DrawnAnimation({ document, ref }: DrawnAnimationProps) {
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
