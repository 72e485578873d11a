import { TabBarVisibilityContext } from '@core/ui/tabs/tabBarVisibility'
import { onAppState } from '@device/appState'
import { type NavigationState, type PartialState, useNavigationState } from '@react-navigation/native'
import { hasNativeDriver } from '@widgets/animateTo'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, type GestureResponderEvent, View } from 'react-native'

const HIDDEN_OFFSET = 120
const TAP_TOLERANCE = 5

/** The vertical position of the first finger. Not the `pageY` of the event itself, which is missing in browsers. */
const fingerY = ({ nativeEvent: { touches } }: GestureResponderEvent) => touches[0]?.pageY ?? 0

/**
 * Moves the floating tab bar, and counts the screens that hide it. These are plain variables, not React state, because each call must see
 * what the previous one has changed, also before the next render.
 */
function createTabBarMover(publish: (hiddenCount: number) => void) {
  const tabBarTranslateY = new Animated.Value(0)
  const tabBarShrink = new Animated.Value(0)
  let hideRequests = 0
  let scrollHideBlocks = 0
  let autoShows = true
  let startY: number | undefined
  let lastY: number | undefined
  let isDragged = false

  const move = (toValue: number, duration: number) =>
    Animated.parallel([
      Animated.timing(tabBarTranslateY, { toValue, duration, useNativeDriver: hasNativeDriver }),
      Animated.timing(tabBarShrink, { toValue, duration, useNativeDriver: false }),
    ]).start()
  const show = (duration = 200) => {
    if (!hideRequests) move(0, duration)
  }
  const resetTouch = () => {
    startY = undefined
    lastY = undefined
    isDragged = false
  }

  return {
    tabBarTranslateY,
    tabBarShrink,
    show,
    requests: {
      hideTabBar() {
        hideRequests += 1
        publish(hideRequests)
      },
      showTabBar() {
        hideRequests = Math.max(0, hideRequests - 1)
        show(150)
        publish(hideRequests)
      },
      disableAutoShow() {
        autoShows = false
      },
      enableAutoShow() {
        autoShows = true
      },
      disableScrollHide() {
        scrollHideBlocks += 1
        show(150)
      },
      enableScrollHide() {
        scrollHideBlocks = Math.max(0, scrollHideBlocks - 1)
      },
    },
    screenChanged() {
      if (autoShows) show()
      autoShows = true
    },
    touches: {
      onTouchStart(event: GestureResponderEvent) {
        resetTouch()
        startY = fingerY(event)
        lastY = startY
      },
      onTouchMove(event: GestureResponderEvent) {
        const y = fingerY(event)
        if (startY !== undefined && Math.abs(y - startY) > TAP_TOLERANCE) isDragged = true
        const moved = lastY === undefined ? 0 : y - lastY
        lastY = y
        if (scrollHideBlocks) show()
        else if (moved < -1) move(HIDDEN_OFFSET, 250)
        else if (moved > 1) show()
      },
      onTouchEnd() {
        if (!isDragged) show()
        resetTouch()
      },
      onTouchCancel: resetTouch,
    },
  }
}

/** The key of the current screen, at any level of nesting. */
function focusedKey(state: NavigationState | PartialState<NavigationState> | undefined): string {
  const route = state?.routes[state.index ?? -1]
  return route?.state ? focusedKey(route.state) : (route?.key ?? '')
}

/** Hides the floating tab bar when the guest scrolls down, until they scroll up, tap, open another screen or return to the app. */
export function TabBarScrollProvider({ children }: PropsWithChildren) {
  const [hiddenCount, setHiddenCount] = useState(0)
  const [bar] = useState(() => createTabBarMover(setHiddenCount))

  const screen = useNavigationState(focusedKey)

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the screen changes
  useEffect(() => bar.screenChanged(), [bar, screen])
  useEffect(
    () =>
      onAppState((now) => {
        if (now === 'active') bar.show()
      }),
    [bar],
  )

  return (
    <TabBarVisibilityContext
      value={{ hiddenCount, tabBarTranslateY: bar.tabBarTranslateY, tabBarShrink: bar.tabBarShrink, ...bar.requests }}
    >
      {/* only observes touches: the views inside still respond to them */}
      <View className="flex-1" {...bar.touches}>
        {children}
      </View>
    </TabBarVisibilityContext>
  )
}
