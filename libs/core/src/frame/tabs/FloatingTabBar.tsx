import type { MapMenuScreen, TabBarEntry, TabMenuItem } from '@core/brand/tabBarConfig'
import { selectWebMapVenueConfig } from '@core/state/content/venueSelection'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { report } from '@core/state/store/analytics'
import { useAppSelector } from '@core/state/store/store'
import { BAR_HEIGHT, useTabBarAnimatedStyle, useTabBarHidden } from '@core/ui/tabs/tabBarVisibility'
import { useHandleDeepLink } from '@core/ui/ways/useHandleDeepLink'
import { alert } from '@device/alert'
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { letThrough } from '@widgets/letThrough'
import { ModalLayer } from '@widgets/ModalLayer'
import { useFade } from '@widgets/useFade'
import { useState } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ExpandedMenuCards } from './ExpandedMenuCards'
import { FloatingMapMenuCards } from './FloatingMapMenuCards'
import { FloatingTabButton } from './FloatingTabButton'
import { frosted, useFloatingBarColours } from './floatingBarColours'
import { PlusButton } from './PlusButton'
import { wholeMap } from './wholeMap'

type FloatingTabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation'> & {
  tabs: TabBarEntry[]
  menuItems?: TabMenuItem[]
  mapMenuItems?: MapMenuScreen[]
  /** the venue lets its guests choose among several kinds of map */
  featureMapTypeSelectorEnabled?: boolean
}

type Menu = 'plus' | 'map'

const PLUS_SIZE = 52
const PLUS_ABOVE_BAR = 10.4
const MENU_GAP = 32

/** The tabs in a bar that floats over the screen, and out of it the menu with the rest. */
export function FloatingTabBar({
  state,
  navigation,
  tabs,
  menuItems = [],
  mapMenuItems = [],
  featureMapTypeSelectorEnabled = false,
}: FloatingTabBarProps) {
  const colours = useFloatingBarColours()
  const { isTabBarHidden } = useTabBarHidden()
  const sliding = useTabBarAnimatedStyle()
  const base = Math.max(useSafeAreaInsets().bottom, 8)
  const handleDeepLink = useHandleDeepLink()
  const canShowMap = useCanShowMap()
  const [menu, setMenu] = useState<Menu | null>(null)
  const { key: focusedKey, name: focusedRoute } = state.routes[state.index] ?? {}
  // what fades out still looks as it did while it was open
  const [last, setLast] = useState({ menu: 'plus' as Menu, focusedRoute })
  if (menu && (menu !== last.menu || focusedRoute !== last.focusedRoute)) setLast({ menu, focusedRoute })

  const [menuOver, setMenuOver] = useState(focusedKey)
  // a link or a message may lead away from under an open menu
  if (menuOver !== focusedKey) {
    setMenuOver(focusedKey)
    setMenu(null)
  }

  const close = () => setMenu(null)
  const backdrop = useFade(menu !== null, { inMs: 150 })
  const cards = useFade(menu !== null)
  if (isTabBarHidden) return null

  const hasPlus = menuItems.length > 0
  const hasMapMenu = featureMapTypeSelectorEnabled && mapMenuItems.length > 1

  async function pressTab(tab: TabBarEntry, { key, name }: { key: string; name: string }) {
    if (name === 'Map' && hasMapMenu) return setMenu(menu === 'map' ? null : 'map')
    close()
    if (tab.link) return handleDeepLink(tab.link)

    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (event.defaultPrevented) return
    if (name !== 'Map') navigation.navigate(name)
    else if (canShowMap()) navigation.navigate('Map', wholeMap)
  }

  function pressPlus() {
    report(menu === 'plus' ? 'floating_menu_close' : 'floating_menu_open', { menu_type: 'plus' }, Date.now())
    setMenu(menu === 'plus' ? null : 'plus')
  }

  function chooseItem({ name, link }: TabMenuItem) {
    close()
    report('floating_menu_select', { menu_type: 'plus', option_name: name }, Date.now())
    handleDeepLink(link)
  }

  function chooseMap({ name, type, link }: MapMenuScreen) {
    if (!link) return close()
    if (name === 'InteractiveMap' && !canShowMap()) return
    close()
    report('floating_menu_select', { menu_type: 'map', option_name: name }, Date.now())
    handleDeepLink(link, type)
  }

  const buttons = state.routes.flatMap((route) => {
    const tab = tabs.find(({ screen }) => screen === route.name)
    if (!tab) return []
    const isFocused = menu === 'map' ? route.name === 'Map' : route.name === focusedRoute
    return (
      <FloatingTabButton
        key={route.key}
        tab={tab}
        isFocused={isFocused}
        colour={isFocused ? colours.active : colours.resting}
        isNarrow={hasPlus}
        onPress={() => pressTab(tab, route)}
        onLongPress={() => {
          navigation.emit({ type: 'tabLongPress', target: route.key })
          pressTab(tab, route)
        }}
      />
    )
  })
  const half = Math.ceil(buttons.length / 2)
  const bar = (
    <>
      <Animated.View style={[styles.bar, { bottom: base, backgroundColor: colours.ground, borderColor: colours.border }, sliding]}>
        {hasPlus ? (
          <>
            <View className="flex-1 flex-row">{buttons.slice(0, half)}</View>
            <View style={{ width: 60 }} />
            <View className="flex-1 flex-row">{buttons.slice(half)}</View>
          </>
        ) : (
          buttons
        )}
      </Animated.View>
      {hasPlus && (
        <Animated.View style={[styles.plus, { bottom: base + BAR_HEIGHT - PLUS_SIZE + PLUS_ABOVE_BAR }, sliding]}>
          <PlusButton size={PLUS_SIZE} isOpen={menu === 'plus'} colours={colours} onPress={pressPlus} />
        </Animated.View>
      )}
    </>
  )
  return (
    <View style={[StyleSheet.absoluteFill, letThrough]}>
      {/* the focus returns to it when the menu closes */}
      <View aria-hidden={menu !== null} style={[StyleSheet.absoluteFill, letThrough]}>
        {bar}
      </View>
      {cards.isDrawn && (
        <ModalLayer label={last.menu === 'plus' ? 'Menu' : 'Maps'} isLeaving={menu === null} onClose={close}>
          <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: backdrop.opacity }]}>
            <Pressable accessibilityRole="button" accessibilityLabel="Close menu" onPress={close} style={{ flex: 1, cursor: 'auto' }} />
          </Animated.View>
          <Animated.View
            style={[
              styles.menu,
              { bottom: base + BAR_HEIGHT + (hasPlus ? PLUS_ABOVE_BAR : 0) + MENU_GAP, opacity: cards.opacity },
              sliding,
            ]}
          >
            {last.menu === 'plus' ? (
              <ExpandedMenuCards items={menuItems} focusedRoute={last.focusedRoute} colours={colours} onChoose={chooseItem} />
            ) : (
              <FloatingMapMenuCards items={mapMenuItems} ground={colours.ground} onChoose={chooseMap} />
            )}
          </Animated.View>
          {bar}
        </ModalLayer>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  menu: { position: 'absolute', left: 12, right: 12, gap: 8 },
  bar: {
    position: 'absolute',
    left: 12,
    right: 12,
    height: BAR_HEIGHT,
    flexDirection: 'row',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 28,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.08), 0 12px 32px rgba(0, 0, 0, 0.16)',
    ...frosted,
  },
  plus: { position: 'absolute', alignSelf: 'center' },
})

/** Whether the map can open now; the guest is told if it cannot. */
function useCanShowMap() {
  const { isConnected } = useInternetAvailability()
  const isOfflineCapable = useAppSelector(selectWebMapVenueConfig)?.offlineCapable
  return () => {
    if (isConnected || isOfflineCapable) return true
    alert('No Internet Connection', 'Please reconnect to the internet and try again.')
    return false
  }
}
