/*
 * Puts the map types into a modal layer, with a pressable area above them that closes the menu and
 * the tab bar below. It keeps no state: `menus` supplies the progress of the animation, the toggle
 * and the last choice. LegacyTabNavigation mounts it just while the menu is shown.
 */
import type { MapMenuScreen } from '@core/brand/tabBarConfig'
import { ModalLayer } from '@widgets/ModalLayer'
import { Pressable } from '@widgets/Pressable'
import type { PropsWithChildren } from 'react'
import { Animated, View } from 'react-native'
import { MapMenu } from './MapMenu'
import type { useLegacyMenus } from './useLegacyMenus'

type LegacyMapsProps = PropsWithChildren<{ menus: ReturnType<typeof useLegacyMenus>; mapMenuItems: MapMenuScreen[] }>

/** The menu of map types over the legacy tab bar. The bar is its child, so that it still works while the menu is open. */
export function LegacyMaps({ menus, mapMenuItems, children }: LegacyMapsProps) {
  // The progress runs from 0, closed, to 1, open. It moves the menu up from 1000 below its place,
  // so 0.5 means 500, or sets its opacity if motion is reduced. `currentTabName` is a ref, so
  // MapMenu gets a function that reads it at the time of a choice.
  const { mapMenuProgress, isMotionReduced, toggleMapMenu, lastTappedMapItem, setLastTappedMapItem, currentTabName } = menus
  return (
    <ModalLayer label="Maps" onClose={toggleMapMenu}>
      <View className="flex-1 overflow-hidden">
        <Pressable accessibilityRole="button" accessibilityLabel="Close menu" onPress={toggleMapMenu} style={{ flex: 1, cursor: 'auto' }} />
        <Animated.View
          style={[
            { borderBottomWidth: 1, borderColor: '#FFFFFF' },
            isMotionReduced
              ? { opacity: mapMenuProgress }
              : { transform: [{ translateY: mapMenuProgress.interpolate({ inputRange: [0, 1], outputRange: [1000, 0] }) }] },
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
      {children}
    </ModalLayer>
  )
}
