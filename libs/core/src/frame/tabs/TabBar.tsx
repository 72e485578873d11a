import { useZuBrand } from '@core/brand/brand'
import { type MapMenuScreen, TabBarConfig, type TabBarEntry } from '@core/brand/tabBarConfig'
import { showNoInternetAlert } from '@core/state/session/showNoInternetAlert'
import { iconColourOn } from '@core/ui/iconColourOn'
import { Colours } from '@core/ui/tabs/tabBarColours'
import { BAR_HEIGHT } from '@core/ui/tabs/tabBarVisibility'
import { alert } from '@device/alert'
import { network } from '@device/network'
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { PressableScale } from '@widgets/PressableScale'
import type { RefObject } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { mapWithoutSelection } from './mapWithoutSelection'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    TabBar: TabBarProps
  }
}

type TabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation'> & {
  tabBarConfig?: TabBarEntry[]
  /** the tab that the guest last opened from this bar while the menu of map types was closed, except tabs with `resetStackOnTabPress` */
  currentTabName: RefObject<string>
  mapTabProps: {
    mapMenuItems: MapMenuScreen[]
    onMapTabPress?: () => void
    featureMapTypeSelectorEnabled: boolean
    isMapMenuActive: boolean
  }
  overflowProps: {
    hasOverflow: boolean
    isOverflowActive: boolean
    onPress?: () => void
    lastTappedOverflowItem: string | null
    setLastTappedOverflowItem: (name: string | null) => void
  }
}

/** A function of its own, because React Compiler does not optimise components that change their props. */
function remember(tab: RefObject<string>, name: string) {
  tab.current = name
}

const isConnected = async () => (await network()).connected === true

/** The legacy tab bar, a row of icons at the bottom of the screen. Used if the floating bar is off: the CMS decides, or else the brand. */
export function TabBar({ state, navigation, tabBarConfig, currentTabName, mapTabProps, overflowProps }: TabBarProps) {
  const { componentColours = {} } = useZuBrand()
  const { bottom } = useSafeAreaInsets()
  const { mapMenuItems, onMapTabPress, featureMapTypeSelectorEnabled, isMapMenuActive } = mapTabProps
  const { onPress: onOverflowPress, lastTappedOverflowItem, setLastTappedOverflowItem } = overflowProps
  const entries = tabBarConfig?.length ? tabBarConfig : TabBarConfig
  const surface = componentColours.colourNav ?? Colours.colourNav
  const active = componentColours.colourActiveTab ?? componentColours.colourAccent ?? Colours.colourAccent
  const inactive = componentColours.colourTabInActive ?? Colours.colourTabInActive

  async function press({ key, name }: { key: string; name: string }, isFocused: boolean) {
    if (name === 'Overflow' && onOverflowPress) return onOverflowPress()
    if (isMapMenuActive && name !== 'Map') {
      onMapTabPress?.()
      return navigation.navigate(name)
    }
    if (name === 'Map' && featureMapTypeSelectorEnabled && mapMenuItems.length > 1 && onMapTabPress) {
      if (await isConnected()) onMapTabPress()
      else alert('You are Offline', 'Please Connect to the Internet and Try Again')
      return
    }

    setLastTappedOverflowItem(null)
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (event.defaultPrevented) return
    if (name === 'Map') {
      if (!(await isConnected())) return void showNoInternetAlert()
      navigation.navigate('Map', mapWithoutSelection)
    } else if (!isFocused) navigation.navigate(name)
    remember(currentTabName, name)
  }

  return (
    <View className="flex-row" style={{ minHeight: BAR_HEIGHT + bottom, paddingBottom: bottom, backgroundColor: surface }}>
      {state.routes.map((route, index) => {
        const entry = entries.find(({ screen }) => screen === route.name)
        if (!entry) return null
        const isFocused = state.index === index
        const isActive = isMapMenuActive ? route.name === 'Map' : isFocused && !lastTappedOverflowItem
        const Icon = isActive ? entry.FilledIcon : entry.OutlinedIcon
        return (
          <PressableScale
            key={route.key}
            accessibilityRole="button"
            accessibilityLabel={entry.accessibilityLabel}
            aria-selected={isActive}
            onPress={() => press(route, isFocused)}
            className="flex-1 items-center justify-center"
            style={{ height: BAR_HEIGHT, backgroundColor: surface }}
          >
            {/* left empty, because `LegacyOverflow` renders its button here */}
            {route.name !== 'Overflow' && Icon && (
              <Icon width={26} height={26} color={iconColourOn(surface, isActive ? active : inactive)} />
            )}
          </PressableScale>
        )
      })}
    </View>
  )
}
