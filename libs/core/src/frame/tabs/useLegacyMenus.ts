import { report } from '@core/state/store/analytics'
import { animateTo } from '@widgets/animateTo'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useRef, useState } from 'react'
import { Animated, Easing } from 'react-native'

/** State and animations of the two menus of the legacy tab bar. */
export function useLegacyMenus() {
  const isMotionReduced = useReducedMotion()
  const [isOverflowOpen, setOverflowOpen] = useState(false)
  // stays true during the closing animation
  const [isOverflowMounted, setOverflowMounted] = useState(false)
  const [isMapMenuOpen, setMapMenuOpen] = useState(false)
  const [lastTappedOverflowItem, setLastTappedOverflowItem] = useState<string | null>(null)
  const [lastTappedMapItem, setLastTappedMapItem] = useState<string | null>(null)
  // the tab last opened from the bar while the map menu was closed; not always the focused one
  const currentTabName = useRef('Home')
  // 0 closed, 1 open
  const [overflowProgress] = useState(() => new Animated.Value(0))
  const [mapMenuProgress] = useState(() => new Animated.Value(0))

  const animate = (value: Animated.Value, toValue: number) =>
    animateTo(value, toValue, isMotionReduced ? 150 : 300, Easing.out(Easing.ease))

  function toggleMapMenu() {
    animate(mapMenuProgress, isMapMenuOpen ? 0 : 1).start()
    setMapMenuOpen(!isMapMenuOpen)
  }

  /** `hasChosenEntry`: the menu closes because of a choice, which `OverflowMenu` has already reported. */
  function toggleOverflow(hasChosenEntry = false) {
    const willOpen = !isOverflowOpen
    if (willOpen && isMapMenuOpen) toggleMapMenu()
    if (willOpen) report('menu_expand_tap', { menu_state: 'expanded' }, Date.now())
    else if (!hasChosenEntry) report('menu_close', { close_method: true, menu_state: 'collapsed' }, Date.now())
    if (willOpen) setOverflowMounted(true)
    animate(overflowProgress, willOpen ? 1 : 0).start(({ finished }) => {
      if (finished && !willOpen) setOverflowMounted(false)
    })
    setOverflowOpen(willOpen)
  }

  return {
    isOverflowOpen,
    isOverflowMounted,
    isMapMenuOpen,
    isMotionReduced,
    lastTappedOverflowItem,
    setLastTappedOverflowItem,
    lastTappedMapItem,
    setLastTappedMapItem,
    currentTabName,
    overflowProgress,
    mapMenuProgress,
    toggleOverflow,
    toggleMapMenu,
  }
}
