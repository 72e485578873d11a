import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, ScrollView, StyleSheet, View } from 'react-native'
import { AfterPaint } from './AfterPaint'
import { animateTo } from './animateTo'
import type { RefreshableScrollProps } from './RefreshableScroll'
import { REVEAL_DISTANCE, RefreshIndicator } from './RefreshIndicator'

/** A browser has no pull of its own that a page could use: here it is, for a finger, a wheel and the keyboard. */
export function RefreshableScroll({ refreshing, onRefresh, colour, style, ...scroll }: RefreshableScrollProps) {
  const view = useRef<ScrollView>(null)
  const [way] = useState(() => new Animated.Value(0))
  const [isFocused, setFocused] = useState(false)
  usePull(view, way, refreshing, onRefresh)

  useEffect(() => {
    animateTo(way, refreshing || isFocused ? REVEAL_DISTANCE : 0, 200).start()
  }, [way, refreshing, isFocused])

  return (
    <View style={styles.column}>
      {/* else the browser would load the whole page anew */}
      <ScrollView ref={view} scrollEventThrottle={16} {...scroll} style={[style, { overscrollBehaviorY: 'contain' } as object]} />
      {/* hidden until somebody pulls */}
      <AfterPaint>
        <RefreshIndicator
          way={way}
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

function usePull(view: RefObject<ScrollView | null>, way: Animated.Value, refreshing: boolean, onRefresh: () => void) {
  const release = useEffectEvent((pulled: number) => {
    if (refreshing) return
    if (pulled >= REVEAL_DISTANCE) onRefresh()
    else animateTo(way, 0, 200).start()
  })
  const follow = useEffectEvent((pulled: number) => {
    if (!refreshing) way.setValue(pulled)
  })

  useEffect(() => {
    const element = view.current?.getScrollableNode() as HTMLElement
    let start: number | undefined
    let pulled = 0
    let rest: ReturnType<typeof setTimeout> | undefined

    const pullTo = (distance: number) => {
      // the sign comes down half as far as the finger goes
      pulled = Math.min(1.3 * REVEAL_DISTANCE, Math.max(0, distance) / 2)
      follow(pulled)
    }
    const letGo = () => {
      if (pulled > 0) release(pulled)
      pulled = 0
      start = undefined
    }
    const onTouchMove = ({ touches }: TouchEvent) => {
      const height = touches[0]?.clientY ?? 0
      start = element.scrollTop > 0 ? undefined : (start ?? height)
      // a finger that has gone back up scrolls, and pulls no more
      if (start !== undefined || pulled) pullTo(height - (start ?? height))
    }
    // a wheel has no start and no end of its own, and one that scrolled back to the top has not begun to pull
    let lastTurn = 0
    let isFromTop = false
    const onWheel = ({ deltaY, timeStamp }: WheelEvent) => {
      if (timeStamp - lastTurn > 150) isFromTop = element.scrollTop <= 0
      lastTurn = timeStamp
      if (!isFromTop || element.scrollTop > 0 || (deltaY > 0 && !pulled)) return
      const distanceSoFar = 2 * pulled
      pullTo(distanceSoFar - deltaY / 2)
      clearTimeout(rest)
      rest = setTimeout(letGo, 150)
    }

    const passive = { passive: true }
    element.addEventListener('touchmove', onTouchMove, passive)
    element.addEventListener('touchend', letGo)
    element.addEventListener('touchcancel', letGo)
    element.addEventListener('wheel', onWheel, passive)
    return () => {
      clearTimeout(rest)
      element.removeEventListener('touchmove', onTouchMove)
      element.removeEventListener('touchend', letGo)
      element.removeEventListener('touchcancel', letGo)
      element.removeEventListener('wheel', onWheel)
    }
  }, [view])
}

const styles = StyleSheet.create({
  column: { flex: 1, overflow: 'hidden' },
})
