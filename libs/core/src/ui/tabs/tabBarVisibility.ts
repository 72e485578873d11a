import { selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import { useAppSelector } from '@core/state/store/store'
import { useFocusEffect } from '@react-navigation/native'
import { createContext, useCallback, useContext } from 'react'
import type { Animated } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useResolvedTabBarConfig } from './useResolvedTabBarConfig'

export const BAR_HEIGHT = 60
/** from the bar's upper edge to that of its plus button, and a hair of air */
const ABOVE_BAR = 11 + 2

type TabBarVisibility = {
  /** screens that want no bar at the moment */
  hiddenCount: number
  /** how far the floating bar is moved down */
  tabBarTranslateY?: Animated.Value
  /** the same for margins: what a phone animates by itself, without the script, may change places but no sizes */
  tabBarShrink?: Animated.Value
  hideTabBar: () => void
  showTabBar: () => void
  disableAutoShow: () => void
  enableAutoShow: () => void
  disableScrollHide: () => void
  enableScrollHide: () => void
}

const nothing = () => {}

/** Filled by the frame around the tabs. Outside of them there is no bar, and nothing here has an effect. */
export const TabBarVisibilityContext = createContext<TabBarVisibility>({
  hiddenCount: 0,
  hideTabBar: nothing,
  showTabBar: nothing,
  disableAutoShow: nothing,
  enableAutoShow: nothing,
  disableScrollHide: nothing,
  enableScrollHide: nothing,
})

export function useTabBarHidden() {
  const { hiddenCount, tabBarTranslateY, tabBarShrink, ...operations } = useContext(TabBarVisibilityContext)
  return { ...operations, isTabBarHidden: hiddenCount > 0 }
}

export type TabBarVisibilityOptions = {
  /** no bar on this screen */
  hidden?: boolean
  /** false: a bar that scrolling took away stays away when this screen comes */
  autoShow?: boolean
  /** scrolling does not take the bar away here */
  keepVisibleWhileFocused?: boolean
}

/** What a screen wants of the tab bar for as long as it is in front: the first option that is set. */
export function useTabBarVisibilityOnFocus({ hidden, autoShow = true, keepVisibleWhileFocused }: TabBarVisibilityOptions = {}) {
  const bar = useContext(TabBarVisibilityContext)
  let take = nothing
  let release = nothing
  if (hidden) [take, release] = [bar.hideTabBar, bar.showTabBar]
  else if (keepVisibleWhileFocused) [take, release] = [bar.disableScrollHide, bar.enableScrollHide]
  else if (!autoShow) [take, release] = [bar.disableAutoShow, bar.enableAutoShow]

  // given a new function, `useFocusEffect` would release the bar and take it again
  const request = useCallback(() => {
    take()
    return release
  }, [take, release])
  useFocusEffect(request)
}

export const useTabBarTranslateY = () => useContext(TabBarVisibilityContext).tabBarTranslateY

/** For what moves with the floating bar. */
export const useTabBarAnimatedStyle = () => ({ transform: [{ translateY: useTabBarTranslateY() ?? 0 }] })

/** What a phone's lower edge keeps free, and never less than a little. */
export const useBarBase = () => Math.max(useSafeAreaInsets().bottom, 8)

/** The room that a floating bar takes at the foot of a screen, and a margin that gives it back while the bar is away. */
export function useFloatingTabBarBottomOffset() {
  const { tabBarShrink } = useContext(TabBarVisibilityContext)
  const { isFloatingTabBar } = useResolvedTabBarConfig()
  const base = useBarBase()
  const bottomOffset = isFloatingTabBar ? base + BAR_HEIGHT + ABOVE_BAR : 0
  const shrinking = tabBarShrink?.interpolate({ inputRange: [0, bottomOffset || 1], outputRange: [bottomOffset, 0], extrapolate: 'clamp' })
  return { bottomOffset, animatedBottomSpacingStyle: { marginBottom: shrinking ?? bottomOffset } }
}

/** Where a button at the foot of a screen rests, and how it follows the bar down. */
export function useProfileLoginButtonBottomOffset() {
  const translateY = useTabBarTranslateY()
  const { bottomOffset: roomOfBar } = useFloatingTabBarBottomOffset()
  const isBrandLevel = useAppSelector((state) => selectAvailableVenues(state).length > 1 && !selectSelectedVenue(state))
  const base = useBarBase()
  const bottomOffset = isBrandLevel ? base : Math.max(roomOfBar, base)
  const distance = bottomOffset - base
  const range = [0, distance]
  const following = distance > 0 ? translateY?.interpolate({ inputRange: range, outputRange: range, extrapolate: 'clamp' }) : undefined
  return { bottomOffset, animatedStyle: { transform: [{ translateY: following ?? 0 }] } }
}
