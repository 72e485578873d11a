// Native modules for system bars, accessibility settings, images, gestures and animations.

import { expoModule, SharedObject } from './expo'
import type { App } from './phone'

type Told = (value: unknown) => void

/** A native module whose methods do nothing, except for those in `answers`. */
const silent = (answers: Record<string, unknown> = {}) => new Proxy(answers, { get: (_, name) => answers[String(name)] ?? (() => {}) })

type Animation = { frames?: number[]; toValue?: number }

/** Animations change nothing, but take their time. */
function animations({ later, clear }: App) {
  const running = new Map<number, { clock: number; end: Told }>()
  const module = silent({
    startAnimatingNode(id: number, _: number, { frames = [], toValue: value = 0 }: Animation, end: Told) {
      const ring = () => {
        running.delete(id)
        end({ finished: true, value })
      }
      running.set(id, { clock: later(ring, (frames.length * 1000) / 60), end })
    },
    stopAnimation(id: number) {
      const animation = running.get(id)
      if (!animation) return
      running.delete(id)
      clear(animation.clock)
      later(() => animation.end({ finished: false, value: 0 }))
    },
  })
  return { module, isStill: () => running.size === 0 }
}

export function drawing(app: App) {
  const { module, isStill } = animations(app)
  const motion = { getCurrentReduceMotionState: (told: Told) => told(false), isReduceMotionEnabled: (told: Told) => told(false) }
  return {
    isStill,
    modules: {
      AccessibilityManager: silent(motion),
      AccessibilityInfo: silent(motion),
      StatusBarManager: silent({ getConstants: () => ({ HEIGHT: 24 }) }),
      KeyboardObserver: silent(),
      ImageLoader: silent(),
      NativeAnimatedModule: module,
      NativeAnimatedTurboModule: module,
      RNGestureHandlerModule: silent(),
      RNCWebViewModule: silent(),
      ExpoImage: expoModule({ Image: SharedObject, prefetch: async () => true, configureCache() {} }),
    },
  }
}
