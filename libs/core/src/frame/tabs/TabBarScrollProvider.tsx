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
function createTabBarController(onHiddenCountChange: (hiddenCount: number) => void) {
  const tabBarTranslateY = new Animated.Value(0)
  /** the same offset for margins, which native animations cannot change */
  const tabBarTranslateYForLayout = new Animated.Value(0)
  let hiddenCount = 0
  let scrollHideDisabledCount = 0
  /** if false, a hidden bar stays hidden at the next change of screen */
  let isAutoShowEnabled = true
  let startY: number | undefined
  let lastY: number | undefined
  let isDragged = false

  const slideTo = (toValue: number, duration: number) =>
    Animated.parallel([
      Animated.timing(tabBarTranslateY, { toValue, duration, useNativeDriver: hasNativeDriver }),
      Animated.timing(tabBarTranslateYForLayout, { toValue, duration, useNativeDriver: false }),
    ]).start()
  const slideIn = (duration = 200) => {
    if (!hiddenCount) slideTo(0, duration)
  }
  const resetTouch = () => {
    startY = undefined
    lastY = undefined
    isDragged = false
  }

  return {
    tabBarTranslateY,
    tabBarTranslateYForLayout,
    slideIn,
    operations: {
      hideTabBar() {
        hiddenCount += 1
        onHiddenCountChange(hiddenCount)
      },
      showTabBar() {
        hiddenCount = Math.max(0, hiddenCount - 1)
        slideIn(150)
        onHiddenCountChange(hiddenCount)
      },
      disableAutoShow() {
        isAutoShowEnabled = false
      },
      enableAutoShow() {
        isAutoShowEnabled = true
      },
      disableScrollHide() {
        scrollHideDisabledCount += 1
        slideIn(150)
      },
      enableScrollHide() {
        scrollHideDisabledCount = Math.max(0, scrollHideDisabledCount - 1)
      },
    },
    handleScreenChange() {
      if (isAutoShowEnabled) slideIn()
      isAutoShowEnabled = true
    },
    touchHandlers: {
      onTouchStart(event: GestureResponderEvent) {
        resetTouch()
        startY = fingerY(event)
        lastY = startY
      },
      onTouchMove(event: GestureResponderEvent) {
        const y = fingerY(event)
        if (startY !== undefined && Math.abs(y - startY) > TAP_TOLERANCE) isDragged = true
        const deltaY = lastY === undefined ? 0 : y - lastY
        lastY = y
        if (scrollHideDisabledCount) slideIn()
        else if (deltaY < -1) slideTo(HIDDEN_OFFSET, 250)
        else if (deltaY > 1) slideIn()
      },
      onTouchEnd() {
        if (!isDragged) slideIn()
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
  const [bar] = useState(() => createTabBarController(setHiddenCount))

  const screen = useNavigationState(focusedKey)

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the screen changes
  useEffect(() => bar.handleScreenChange(), [bar, screen])
  useEffect(
    () =>
      onAppState((now) => {
        if (now === 'active') bar.slideIn()
      }),
    [bar],
  )

  return (
    <TabBarVisibilityContext
      value={{
        hiddenCount,
        tabBarTranslateY: bar.tabBarTranslateY,
        tabBarTranslateYForLayout: bar.tabBarTranslateYForLayout,
        ...bar.operations,
      }}
    >
      {/* only observes touches: the views inside still respond to them */}
      <View className="flex-1" {...bar.touchHandlers}>
        {children}
      </View>
    </TabBarVisibilityContext>
  )
}
