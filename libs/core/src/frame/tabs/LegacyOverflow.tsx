/*
 * Places a round button over the Overflow slot of the legacy tab bar and opens a menu of further
 * screens above it. Open state, progress and last choice come from `menus`, so one animated value
 * drives the button, the backdrop and the menu together. The button element is rendered twice, in
 * its usual place and again in the modal layer, where it comes last and so stays pressable above
 * the backdrop.
 */
import { useZuBrand } from '@core/brand/brand'
import type { TabBarEntry, TabMenuItem } from '@core/brand/tabBarConfig'
import { Colours } from '@core/ui/tabs/tabBarColours'
import { boxNone } from '@widgets/boxNone'
import { ModalLayer } from '@widgets/ModalLayer'
import { Pressable } from '@widgets/Pressable'
import { DotsThreeIcon } from 'phosphor-react-native/src/icons/DotsThree'
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus'
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { OverflowMenu } from './OverflowMenu'
import type { useLegacyMenus } from './useLegacyMenus'

type LegacyOverflowProps = { menus: ReturnType<typeof useLegacyMenus>; tabs: TabBarEntry[]; overflowScreens: TabMenuItem[] }

/**
 * Must match `h-12 w-12` on the button, which is 48, or the button is no longer centred on its
 * slot.
 */
const BUTTON_SIZE = 48

/** The overflow menu of the legacy tab bar, and the button in the bar that opens it. */
export function LegacyOverflow({ menus, tabs, overflowScreens }: LegacyOverflowProps) {
  // `isOverflowMounted` decides whether the layer exists and `isOverflowOpen` whether it is
  // leaving. They are separate so that the menu can still be drawn while it closes.
  const {
    isOverflowOpen,
    isOverflowMounted,
    isMotionReduced,
    overflowProgress,
    toggleOverflow,
    lastTappedOverflowItem,
    setLastTappedOverflowItem,
  } = menus
  const { componentColours = {}, baseColours } = useZuBrand()
  const { width } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  const tabIndex = tabs.findIndex(({ screen }) => screen === 'Overflow')
  // The fallback object covers an index of -1, where `tabs[-1]` is undefined. The dots icon also
  // serves an entry that has no filled icon.
  const { FilledIcon = DotsThreeIcon, hasBackgroundHighlight } = tabs[tabIndex] ?? {}
  // Assumes that the tabs share the width equally. With 5 tabs in a window 400 wide, a slot is 80,
  // so the button of the last one starts at 80 * 4.5 - 24 = 336 and is centred on 360.
  const tabWidth = width / tabs.length

  const highlightColour = baseColours.default?.highlight ?? Colours.colourButtonPrimary
  const openIconColour = baseColours.default?.textPrimary ?? Colours.colourBlack
  // After a choice from the menu, the closed icon takes the highlight colour, as the icon of a
  // focused tab would. The brand's own icon colour applies before that, with white as the last
  // resort.
  const closedIconColour = lastTappedOverflowItem ? highlightColour : (componentColours.colourMenuOverflowIcon ?? '#FFFFFF')
  // Maps the shared progress to any range, numbers or angles. The cast only satisfies the type
  // checker: strings such as '45deg' reach `interpolate` unchanged.
  const interpolate = (outputRange: number[] | string[]) =>
    overflowProgress.interpolate({ inputRange: [0, 1], outputRange: outputRange as number[] })
  // With reduced motion the button still turns but does not grow. Otherwise it ends at 1.2 times
  // its size, 57.6 instead of 48.
  const button = (
    <Animated.View
      style={{
        position: 'absolute',
        zIndex: 20,
        left: tabWidth * (tabIndex + 0.5) - BUTTON_SIZE / 2,
        bottom: bottom ? bottom + 10 : 0,
        // turns the plus into a cross
        transform: [{ rotate: interpolate(['0deg', '45deg']) }, { scale: isMotionReduced ? 1 : interpolate([1, 1.2]) }],
      }}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="More"
        aria-expanded={isOverflowOpen}
        onPress={() => toggleOverflow()}
        className="h-12 w-12 items-center justify-center rounded-full"
        style={{ backgroundColor: isOverflowOpen ? highlightColour : 'transparent' }}
      >
        {isOverflowOpen ? (
          <PlusIcon size={28} weight="bold" color={openIconColour} />
        ) : (
          <View
            className={
              hasBackgroundHighlight && lastTappedOverflowItem ? 'h-10 w-10 items-center justify-center rounded-[10px] bg-white/20' : ''
            }
          >
            <FilledIcon width={28} height={28} color={closedIconColour} />
          </View>
        )}
      </Pressable>
    </Animated.View>
  )
  return (
    <>
      {/* stays mounted while the menu is open, because the focus returns to it afterwards */}
      <View aria-hidden={isOverflowOpen} style={[StyleSheet.absoluteFill, boxNone]}>
        {button}
      </View>
      {isOverflowMounted && (
        <ModalLayer label="Menu" isLeaving={!isOverflowOpen} onClose={() => toggleOverflow()}>
          <Animated.View style={[StyleSheet.absoluteFill, { opacity: interpolate([0, 0.6]) }]}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Close menu"
              onPress={() => toggleOverflow()}
              className="flex-1 bg-black/60"
            />
          </Animated.View>
          <Animated.View
            style={[
              styles.menu,
              { bottom: 54 + bottom },
              isMotionReduced ? { opacity: overflowProgress } : { transform: [{ translateY: interpolate([1000, 0]) }] },
            ]}
          >
            <OverflowMenu
              overflowScreens={overflowScreens}
              toggleOverflow={toggleOverflow}
              lastTappedItem={lastTappedOverflowItem}
              setLastTappedItem={setLastTappedOverflowItem}
            />
          </Animated.View>
          {button}
        </ModalLayer>
      )}
    </>
  )
}

/**
 * The margin adds to the offset set in the component: with a bottom inset of 34, the menu ends 54
 * + 34 + 8 = 96 above the edge of the screen.
 */
const styles = StyleSheet.create({ menu: { position: 'absolute', zIndex: 20, right: 20, width: '66.6667%', marginBottom: 8 } })
