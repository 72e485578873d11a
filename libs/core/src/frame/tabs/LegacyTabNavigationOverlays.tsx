/*
 * Draws the overflow button with its menu and the map menu as absolutely positioned views around
 * the bar, without a modal layer. The order of the views, their `zIndex` and `pointerEvents`
 * therefore decide what is on top and what takes a press. All state comes in through `menus`, and
 * both menus change it through the toggles found there, as do their backdrops and the back
 * handler.
 */
import { useZuBrand } from '@core/brand/brand'
import type { MapMenuScreen, TabBarEntry, TabMenuItem } from '@core/brand/tabBarConfig'
import { Colours } from '@core/ui/tabs/tabBarColours'
import { BAR_HEIGHT } from '@core/ui/tabs/tabBarVisibility'
import { DotsThreeIcon } from 'phosphor-react-native/src/icons/DotsThree'
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus'
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { MapMenu } from './MapMenu'
import { OverflowMenu } from './OverflowMenu'
import { useCloseOnBack } from './useCloseOnBack'
import type { useLegacyMenus } from './useLegacyMenus'

/**
 * The props go unchanged to both inner components, and each takes what it needs.
 */
type LegacyTabNavigationOverlaysProps = {
  menus: ReturnType<typeof useLegacyMenus>
  tabs: TabBarEntry[]
  overflowScreens: TabMenuItem[]
  mapMenuItems: MapMenuScreen[]
  featureMapTypeSelectorEnabled: boolean
}

/**
 * Equals the 48 of `h-12 w-12` on the button, and half of it is subtracted to centre the button on
 * its slot.
 */
const BUTTON = 48

/** What opens around the classic bar: the menu with the rest, and the kinds of map. */
export function LegacyTabNavigationOverlays(props: LegacyTabNavigationOverlaysProps) {
  const { menus, tabs, mapMenuItems, featureMapTypeSelectorEnabled } = props
  const { isOverflowOpen, isMapMenuOpen, toggleOverflow, toggleMapMenu } = menus
  // One handler serves both menus. If both are open, the overflow menu is toggled first, and the
  // next call reaches the map menu.
  useCloseOnBack(isOverflowOpen || isMapMenuOpen, () => (isOverflowOpen ? toggleOverflow() : toggleMapMenu()))
  return (
    <>
      {tabs.some(({ screen }) => screen === 'Overflow') && <Overflow {...props} />}
      {featureMapTypeSelectorEnabled && isMapMenuOpen && mapMenuItems.length > 1 && <Maps {...props} />}
    </>
  )
}

/**
 * Draws the backdrop, the menu and the button in this order. Menu and button share a `zIndex` of
 * 20, so the later one, the button, stays on top and can close the menu again. The backdrop has 10
 * and lies below both.
 */
function Overflow({ menus, tabs, overflowScreens }: LegacyTabNavigationOverlaysProps) {
  const { isOverflowOpen, isOverflowDrawn, isReduced, overflow, toggleOverflow, lastTappedOverflowItem, setLastTappedOverflowItem } = menus
  const { componentColours = {}, baseColours } = useZuBrand()
  const { width } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  const place = tabs.findIndex(({ screen }) => screen === 'Overflow')
  // `tabs[place]` is undefined if no tab matches, so the empty object keeps the destructuring from
  // throwing.
  const { FilledIcon = DotsThreeIcon, hasBackgroundHighlight } = tabs[place] ?? {}
  // The slots are taken as equally wide: 4 tabs in a window 360 wide give 90. For the tab at index
  // 3, the button starts at 90 * 3.5 - 24 = 291 and its centre is at 315.
  const slot = width / tabs.length
  // As soon as the menu is no longer open, the backdrop and the menu let touches through. Without
  // this, views that are still drawn while they fade or slide away would catch presses meant for
  // the screen.
  const touches = isOverflowOpen ? 'auto' : 'none'

  // Serves two purposes: the background of the open button, and the colour of the closed icon once
  // something has been chosen from the menu.
  const open = baseColours.default?.highlight ?? Colours.colourButtonPrimary
  const cross = baseColours.default?.textPrimary ?? Colours.colourBlack
  const resting = lastTappedOverflowItem ? open : (componentColours.colourMenuOverflowIcon ?? '#FFFFFF')
  // Drives every moving part from one value. At 0.5 the button has turned by 22.5 degrees, the
  // backdrop view has an opacity of 0.3 and the menu is 500 below its place. The cast is for the
  // type checker, since angles are strings.
  const between = (outputRange: number[] | string[]) => overflow.interpolate({ inputRange: [0, 1], outputRange: outputRange as number[] })
  return (
    <>
      {isOverflowDrawn && (
        <Animated.View style={[StyleSheet.absoluteFill, { zIndex: 10, opacity: between([0, 0.6]), pointerEvents: touches }]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Close menu"
            onPress={() => toggleOverflow()}
            className="flex-1 bg-black/60"
          />
        </Animated.View>
      )}
      {isOverflowDrawn && (
        <Animated.View
          style={[
            styles.menu,
            { bottom: 54 + bottom, pointerEvents: touches },
            isReduced ? { opacity: overflow } : { transform: [{ translateY: between([1000, 0]) }] },
          ]}
        >
          <OverflowMenu
            overflowScreens={overflowScreens}
            toggleOverflow={toggleOverflow}
            lastTappedItem={lastTappedOverflowItem}
            setLastTappedItem={setLastTappedOverflowItem}
          />
        </Animated.View>
      )}
      <Animated.View
        style={{
          position: 'absolute',
          zIndex: 20,
          left: slot * (place + 0.5) - BUTTON / 2,
          bottom: bottom ? bottom + 10 : 0,
          transform: [{ rotate: between(['0deg', '45deg']) }, { scale: isReduced ? 1 : between([1, 1.2]) }],
        }}
      >
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="More"
          aria-expanded={isOverflowOpen}
          onPress={() => toggleOverflow()}
          className="h-12 w-12 items-center justify-center rounded-full"
          style={{ backgroundColor: isOverflowOpen ? open : 'transparent' }}
        >
          {isOverflowOpen ? (
            <PlusIcon size={28} weight="bold" color={cross} />
          ) : (
            <View
              className={
                hasBackgroundHighlight && lastTappedOverflowItem ? 'h-10 w-10 items-center justify-center rounded-[10px] bg-white/20' : ''
              }
            >
              <FilledIcon width={28} height={28} color={resting} />
            </View>
          )}
        </Pressable>
      </Animated.View>
    </>
  )
}

/**
 * Ends above the bar, so its backdrop does not block the tabs: the bottom offset is the bar's
 * height plus 2 plus the safe area inset. The clipping hides the part of the sliding menu that is
 * still below that edge. The empty area above the menu closes it when pressed.
 */
function Maps({ menus, mapMenuItems }: LegacyTabNavigationOverlaysProps) {
  const { mapMenu, isReduced, toggleMapMenu, lastTappedMapItem, setLastTappedMapItem, currentTabName } = menus
  const { bottom } = useSafeAreaInsets()
  return (
    // the bar below stays free to be pressed
    <View style={[StyleSheet.absoluteFill, { bottom: BAR_HEIGHT + 2 + bottom, zIndex: 1000, overflow: 'hidden' }]}>
      <Pressable accessibilityRole="button" accessibilityLabel="Close menu" onPress={toggleMapMenu} style={{ flex: 1, cursor: 'auto' }} />
      <Animated.View
        style={[
          { borderBottomWidth: 1, borderColor: '#FFFFFF' },
          isReduced
            ? { opacity: mapMenu }
            : { transform: [{ translateY: mapMenu.interpolate({ inputRange: [0, 1], outputRange: [1000, 0] }) }] },
        ]}
      >
        <MapMenu
          mapMenuItems={mapMenuItems}
          toggleMapMenu={toggleMapMenu}
          lastTappedItem={lastTappedMapItem}
          setLastTappedItem={setLastTappedMapItem}
          currentTabName={() => currentTabName.current}
        />
      </Animated.View>
    </View>
  )
}

/**
 * Measured from the right edge, two thirds of the width: 240 in a window 360 wide, which leaves
 * 100 free on the left.
 */
const styles = StyleSheet.create({ menu: { position: 'absolute', zIndex: 20, right: 20, width: '66.6667%', marginBottom: 8 } })
