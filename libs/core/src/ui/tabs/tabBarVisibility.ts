import { selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import { useAppSelector } from '@core/state/store/store'
import { useFocusEffect } from '@react-navigation/native'
import { createContext, useCallback, useContext } from 'react'
import type { Animated } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useResolvedTabBarConfig } from './useResolvedTabBarConfig'

export const BAR_HEIGHT = 60
/** how far the plus button extends above the bar (`PLUS_ABOVE_BAR`, rounded up), and a small gap */
const PLUS_OVERHANG_WITH_GAP = 11 + 2

type TabBarVisibility = {
  /** number of screens that currently hide the bar */
  hiddenCount: number
  /** how far the floating bar is moved down */
  tabBarTranslateY?: Animated.Value
  /** the same value without the native driver, which can move views but cannot animate margins */
  tabBarTranslateYForLayout?: Animated.Value
  hideTabBar: () => void
  showTabBar: () => void
  disableAutoShow: () => void
  enableAutoShow: () => void
  disableScrollHide: () => void
  enableScrollHide: () => void
}

const noop = () => {}

/** Provided by the tab navigator in `frame/`. Outside the tabs there is no bar, and the functions do nothing. */
export const TabBarVisibilityContext = createContext<TabBarVisibility>({
  hiddenCount: 0,
  hideTabBar: noop,
  showTabBar: noop,
  disableAutoShow: noop,
  enableAutoShow: noop,
  disableScrollHide: noop,
  enableScrollHide: noop,
})

/** For a floating bar: `isTabBarHidden` is true while a screen hides it, but not while only scrolling has hidden it. */
export function useTabBarHidden() {
  const { hiddenCount, tabBarTranslateY, tabBarTranslateYForLayout, ...operations } = useContext(TabBarVisibilityContext)
  return { ...operations, isTabBarHidden: hiddenCount > 0 }
}

export type TabBarVisibilityOptions = {
  /** hides a floating bar while this screen has the focus; a fixed bar stays */
  hidden?: boolean
  /** false: a bar hidden by scrolling stays hidden when this screen gets the focus */
  autoShow?: boolean
  /** scrolling does not hide the bar on this screen */
  keepVisibleWhileFocused?: boolean
}

/** Controls the tab bar while the screen has the focus. If several options are set, `hidden` wins, then `keepVisibleWhileFocused`. */
export function useTabBarVisibilityOnFocus({ hidden, autoShow = true, keepVisibleWhileFocused }: TabBarVisibilityOptions = {}) {
  const bar = useContext(TabBarVisibilityContext)
  let apply = noop
  let release = noop
  if (hidden) [apply, release] = [bar.hideTabBar, bar.showTabBar]
  else if (keepVisibleWhileFocused) [apply, release] = [bar.disableScrollHide, bar.enableScrollHide]
  else if (!autoShow) [apply, release] = [bar.disableAutoShow, bar.enableAutoShow]

  // with a new function, `useFocusEffect` would run cleanup and effect again
  const effect = useCallback(() => {
    apply()
    return release
  }, [apply, release])
  useFocusEffect(effect)
}

export const useTabBarTranslateY = () => useContext(TabBarVisibilityContext).tabBarTranslateY

/** For views that move with the floating bar. */
export const useTabBarAnimatedStyle = () => ({ transform: [{ translateY: useTabBarTranslateY() ?? 0 }] })

/** Distance between the floating bar and the bottom edge of the screen. */
export const useFloatingBarBottom = () => Math.max(useSafeAreaInsets().bottom, 8)

/** Returns the height that a floating bar covers at the bottom of a screen, and a margin that shrinks when scrolling hides the bar. */
export function useFloatingTabBarBottomOffset() {
  const { tabBarTranslateYForLayout } = useContext(TabBarVisibilityContext)
  const { isFloatingTabBar } = useResolvedTabBarConfig()
  const barBottom = useFloatingBarBottom()
  const bottomOffset = isFloatingTabBar ? barBottom + BAR_HEIGHT + PLUS_OVERHANG_WITH_GAP : 0
  const animatedMargin = tabBarTranslateYForLayout?.interpolate({
    inputRange: [0, bottomOffset || 1],
    outputRange: [bottomOffset, 0],
    extrapolate: 'clamp',
  })
  return { bottomOffset, animatedBottomSpacingStyle: { marginBottom: animatedMargin ?? bottomOffset } }
}

/** Returns the space to leave below a button at the bottom of a screen, and a style that moves the button down with the bar. */
export function useProfileLoginButtonBottomOffset() {
  const translateY = useTabBarTranslateY()
  const { bottomOffset: coveredHeight } = useFloatingTabBarBottomOffset()
  const isBrandLevel = useAppSelector((state) => selectAvailableVenues(state).length > 1 && !selectSelectedVenue(state))
  const barBottom = useFloatingBarBottom()
  const bottomOffset = isBrandLevel ? barBottom : Math.max(coveredHeight, barBottom)
  const distance = bottomOffset - barBottom
  const range = [0, distance]
  const followingTranslateY =
    distance > 0 ? translateY?.interpolate({ inputRange: range, outputRange: range, extrapolate: 'clamp' }) : undefined
  return { bottomOffset, animatedStyle: { transform: [{ translateY: followingTranslateY ?? 0 }] } }
}
