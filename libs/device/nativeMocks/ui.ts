// Native modules for system bars, accessibility settings, images, gestures and animations.

import { expoModule, SharedObject } from './expo'
import type { App } from './phone'

type Callback = (value: unknown) => void

/** A native module whose methods do nothing, except for those in `methods`. */
const stubModule = (methods: Record<string, unknown> = {}) => new Proxy(methods, { get: (_, name) => methods[String(name)] ?? (() => {}) })

type Animation = { frames?: number[]; toValue?: number }

/** Animations do not change any view. Timed ones end after their real duration, springs at once, and endless loops after one round. */
function animations({ schedule, clear }: App) {
  const running = new Map<number, { timer: number; end: Callback }>()
  const module = stubModule({
    startAnimatingNode(id: number, _: number, { frames = [], toValue: value = 0 }: Animation, end: Callback) {
      const fire = () => {
        running.delete(id)
        end({ finished: true, value })
      }
      running.set(id, { timer: schedule(fire, (frames.length * 1000) / 60), end })
    },
    stopAnimation(id: number) {
      const animation = running.get(id)
      if (!animation) return
      running.delete(id)
      clear(animation.timer)
      schedule(() => animation.end({ finished: false, value: 0 }))
    },
  })
  return { module, isStill: () => running.size === 0 }
}

export function ui(app: App) {
  const { module, isStill } = animations(app)
  const motion = {
    getCurrentReduceMotionState: (callback: Callback) => callback(false),
    isReduceMotionEnabled: (callback: Callback) => callback(false),
  }
  return {
    isStill,
    modules: {
      AccessibilityManager: stubModule(motion),
      AccessibilityInfo: stubModule(motion),
      StatusBarManager: stubModule({ getConstants: () => ({ HEIGHT: 24 }) }),
      KeyboardObserver: stubModule(),
      ImageLoader: stubModule(),
      NativeAnimatedModule: module,
      NativeAnimatedTurboModule: module,
      RNGestureHandlerModule: stubModule(),
      RNCWebViewModule: stubModule(),
      ExpoImage: expoModule({ Image: SharedObject, prefetch: async () => true, configureCache() {} }),
    },
  }
}
