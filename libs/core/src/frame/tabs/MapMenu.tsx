/*
 * Shows the map types as a scrolling row in the brand's colours and opens the chosen one through a
 * deep link. The parent owns the open state and the last choice, which this reads to highlight an
 * item and updates after a successful choice.
 */
import { useZuComponents } from '@core/brand/components'
import type { MapMenuScreen } from '@core/brand/tabBarConfig'
import { useFirstColour } from '@core/brand/useLook'
import { selectVenueId } from '@core/state/content/venueSelection'
import { report } from '@core/state/store/analytics'
import { useAppSelector } from '@core/state/store/store'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { PressableScale } from '@widgets/PressableScale'
import { FlatList, useWindowDimensions } from 'react-native'
import { useCanShowMapOrAlert } from './useCanShowMapOrAlert'

type MapMenuProps = {
  mapMenuItems: MapMenuScreen[]
  toggleMapMenu: () => void
  lastTappedItem: string | null
  setLastTappedItem: (name: string) => void
  /** the tab that the guest last opened from the legacy bar while this menu was closed */
  currentTabName: () => string
}

const gap = 16

/** The map types in a row above the legacy tab bar. With more than two, the third is partly visible, to show that the row scrolls. */
export function MapMenu({ mapMenuItems, toggleMapMenu, lastTappedItem, setLastTappedItem, currentTabName }: MapMenuProps) {
  const handleDeepLink = useHandleDeepLink()
  const canShowMapOrAlert = useCanShowMapOrAlert()
  const venueId = useAppSelector(selectVenueId)
  const accent = useFirstColour('colourAccent', 'highlight', '#FFB433')
  const nav = useFirstColour('colourNav', 'colourPrimary', 'primary', '#111827')
  const Item = useZuComponents('MapMenuItem')
  const window = useWindowDimensions()
  const count = mapMenuItems.length
  // One or two items fill the row: in a window 390 wide, two get (390 - 16 - 32) / 2 = 171. From
  // three on, each gets (390 - 48) / 2 - 20 = 151. Padding, two items and two gaps then take 350,
  // so 40 of the third can be seen.
  const itemWidth = count < 3 ? (window.width - (count - 1) * gap - 2 * gap) / count : (window.width - 3 * gap) / 2 - 20

  // Closes the menu first, so it also closes if the interactive map cannot be shown. That case
  // returns before `setLastTappedItem`, so the highlight stays on the earlier choice.
  function choose({ name, link }: MapMenuScreen) {
    toggleMapMenu()
    if (name === 'InteractiveMap' && !canShowMapOrAlert()) return
    // Reports the AR map only if the guest comes from a tab other than Map.
    if (name === 'ARMap' && currentTabName() !== 'Map') {
      report('map_type_3DTerrain', { venue_id: venueId, map_type: '3D Terrain', source: 'map_type_selector' })
    }
    setLastTappedItem(name)
    handleDeepLink(link, name)
  }

  // Stands after the hooks, which must run in the same order in every render. Without an item
  // component from the brand, there is no menu.
  if (!Item) return null
  return (
    <FlatList
      horizontal
      data={mapMenuItems}
      keyExtractor={({ name }) => name}
      showsHorizontalScrollIndicator={false}
      style={{ maxHeight: window.height / 2.15, backgroundColor: nav }}
      contentContainerStyle={{ gap, padding: gap }}
      renderItem={({ item }) => {
        // An item that is not active gets the same colour as the background of the row.
        const isActive = item.name === lastTappedItem
        return (
          <PressableScale accessibilityRole="button" accessibilityLabel={item.type} onPress={() => choose(item)}>
            <Item nameId={item.name} Icon={item.Icon} colour={(isActive ? accent : nav) as string} isActive={isActive} width={itemWidth} />
          </PressableScale>
        )
      }}
    />
  )
}
