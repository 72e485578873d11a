import type { Metrics } from 'react-native-safe-area-context'

const sides = ['top', 'right', 'bottom', 'left'] as const

/** Measures window and safe area before the first render. `SafeAreaProvider` would need an empty render to measure them. */
export function windowMetrics(): Metrics {
  const probe = document.createElement('div')
  probe.style.cssText = `position: fixed; padding: ${sides.map((side) => `env(safe-area-inset-${side}, 0px)`).join(' ')}`
  document.body.append(probe)
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(probe)
  const [top = 0, right = 0, bottom = 0, left = 0] = [paddingTop, paddingRight, paddingBottom, paddingLeft].map(Number.parseFloat)
  probe.remove()
  return { frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight }, insets: { top, right, bottom, left } }
}
