import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, ScrollView, StyleSheet, View } from 'react-native'
import { AfterPaint } from './AfterPaint'
import { animateTo } from './animateTo'
import type { RefreshableScrollProps } from './RefreshableScroll'
import { REVEAL_DISTANCE, RefreshIndicator } from './RefreshIndicator'

/** Wheel events have no start or end: after a pause of this length, the next one starts a new gesture. */
const wheelPauseMs = 150

/** Browsers have no pull to refresh that a page can use. This one supports touch, mouse wheel and keyboard. */
export function RefreshableScroll({ refreshing, onRefresh, colour, style, ...scroll }: RefreshableScrollProps) {
  const view = useRef<ScrollView>(null)
  const [pullDistance] = useState(() => new Animated.Value(0))
  const [isFocused, setFocused] = useState(false)
  usePull(view, pullDistance, refreshing, onRefresh)

  useEffect(() => {
    animateTo(pullDistance, refreshing || isFocused ? REVEAL_DISTANCE : 0, 200).start()
  }, [pullDistance, refreshing, isFocused])

  return (
    <View style={styles.column}>
      {/* `contain` prevents the browser's own pull to refresh, which reloads the page */}
      <ScrollView ref={view} scrollEventThrottle={16} {...scroll} style={[style, { overscrollBehaviorY: 'contain' } as object]} />
      {/* invisible until the guest pulls, or focuses it with the keyboard */}
      <AfterPaint>
        <RefreshIndicator
          pullDistance={pullDistance}
          refreshing={refreshing}
          colour={colour}
          button={{
            onFocus: () => setFocused(true),
            onBlur: () => setFocused(false),
            onPress: refreshing ? undefined : onRefresh,
          }}
        />
      </AfterPaint>
    </View>
  )
}

function usePull(view: RefObject<ScrollView | null>, pullDistance: Animated.Value, refreshing: boolean, onRefresh: () => void) {
  const release = useEffectEvent((pulled: number) => {
    if (refreshing) return
    if (pulled >= REVEAL_DISTANCE) onRefresh()
    else animateTo(pullDistance, 0, 200).start()
  })
  const showPull = useEffectEvent((pulled: number) => {
    if (!refreshing) pullDistance.setValue(pulled)
  })

  useEffect(() => {
    const element = view.current?.getScrollableNode() as HTMLElement
    let startY: number | undefined
    let pulled = 0
    let wheelEndTimer: ReturnType<typeof setTimeout> | undefined

    const pullTo = (distance: number) => {
      // the indicator moves half as far as the finger
      pulled = Math.min(1.3 * REVEAL_DISTANCE, Math.max(0, distance) / 2)
      showPull(pulled)
    }
    const endPull = () => {
      if (pulled > 0) release(pulled)
      pulled = 0
      startY = undefined
    }
    const onTouchMove = ({ touches }: TouchEvent) => {
      const touchY = touches[0]?.clientY ?? 0
      startY = element.scrollTop > 0 ? undefined : (startY ?? touchY)
      // if the content scrolls instead, this resets the pull to 0
      if (startY !== undefined || pulled) pullTo(touchY - (startY ?? touchY))
    }
    // scrolling back to the top must not turn into a pull
    let lastWheelAt = 0
    let startedAtTop = false
    const onWheel = ({ deltaY, timeStamp }: WheelEvent) => {
      if (timeStamp - lastWheelAt > wheelPauseMs) startedAtTop = element.scrollTop <= 0
      lastWheelAt = timeStamp
      if (!startedAtTop || element.scrollTop > 0 || (deltaY > 0 && !pulled)) return
      const distanceSoFar = 2 * pulled
      pullTo(distanceSoFar - deltaY / 2)
      clearTimeout(wheelEndTimer)
      wheelEndTimer = setTimeout(endPull, wheelPauseMs)
    }

    const passive = { passive: true }
    element.addEventListener('touchmove', onTouchMove, passive)
    element.addEventListener('touchend', endPull)
    element.addEventListener('touchcancel', endPull)
    element.addEventListener('wheel', onWheel, passive)
    return () => {
      clearTimeout(wheelEndTimer)
      element.removeEventListener('touchmove', onTouchMove)
      element.removeEventListener('touchend', endPull)
      element.removeEventListener('touchcancel', endPull)
      element.removeEventListener('wheel', onWheel)
    }
  }, [view])
}

const styles = StyleSheet.create({
  column: { flex: 1, overflow: 'hidden' },
})
