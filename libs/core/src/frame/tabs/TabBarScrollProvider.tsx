import { TabBarVisibilityContext } from '@core/ui/tabs/tabBarVisibility'
import { onAppState } from '@device/appState'
import { type NavigationState, type PartialState, useNavigationState } from '@react-navigation/native'
import { hasNativeDriver } from '@widgets/animateTo'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, type GestureResponderEvent, View } from 'react-native'

const SLID_AWAY = 120
const TAP_TOLERANCE = 5

/** How far down the first finger is. A browser tells it nowhere else. */
const fingerY = ({ nativeEvent: { touches } }: GestureResponderEvent) => touches[0]?.pageY ?? 0

/** The bar's place, and who wants what of it. None of this is state of a component: a request counts at once, not with the next drawing. */
function createTabBarMover(publish: (hiddenCount: number) => void) {
  const tabBarTranslateY = new Animated.Value(0)
  const tabBarShrink = new Animated.Value(0)
  let hideRequests = 0
  let scrollHideBlocks = 0
  let autoShows = true
  let start: number | undefined
  let last: number | undefined
  let isDragged = false

  const move = (toValue: number, duration: number) =>
    Animated.parallel([
      Animated.timing(tabBarTranslateY, { toValue, duration, useNativeDriver: hasNativeDriver }),
      Animated.timing(tabBarShrink, { toValue, duration, useNativeDriver: false }),
    ]).start()
  const show = (duration = 200) => {
    if (!hideRequests) move(0, duration)
  }
  const forget = () => {
    start = undefined
    last = undefined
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
        forget()
        start = fingerY(event)
        last = start
      },
      onTouchMove(event: GestureResponderEvent) {
        const y = fingerY(event)
        if (start !== undefined && Math.abs(y - start) > TAP_TOLERANCE) isDragged = true
        const moved = last === undefined ? 0 : y - last
        last = y
        if (scrollHideBlocks) show()
        else if (moved < -1) move(SLID_AWAY, 250)
        else if (moved > 1) show()
      },
      onTouchEnd() {
        if (!isDragged) show()
        forget()
      },
      onTouchCancel: forget,
    },
  }
}

/** The screen in front, however deep it stands. */
function focusedKey(state: NavigationState | PartialState<NavigationState> | undefined): string {
  const route = state?.routes[state.index ?? -1]
  return route?.state ? focusedKey(route.state) : (route?.key ?? '')
}

/** Takes the floating bar out of the way while the guest scrolls on, and brings it back for everything else. */
export function TabBarScrollProvider({ children }: PropsWithChildren) {
  const [hiddenCount, setHiddenCount] = useState(0)
  const [bar] = useState(() => createTabBarMover(setHiddenCount))

  const screen = useNavigationState(focusedKey)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another screen is what it answers to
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
      {/* looks on, and claims no touch */}
      <View className="flex-1" {...bar.touches}>
        {children}
      </View>
    </TabBarVisibilityContext>
  )
}
