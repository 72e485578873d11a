import { useZuComponents } from '@core/brand/components'
import type { TabMenuItem } from '@core/brand/tabBarConfig'
import { report } from '@core/state/store/analytics'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import type { OverflowMenuItemProps } from '@core/ui/tabs/OverflowMenuItem'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { FlatList, useWindowDimensions, View } from 'react-native'

type OverflowMenuProps = {
  overflowScreens: TabMenuItem[]
  /** closes the menu */
  toggleOverflow: (hasChosenEntry: boolean) => void
  lastTappedItem: string | null
  setLastTappedItem: (name: string) => void
}

/** The screens that have no tab in the legacy bar. */
export function OverflowMenu({ overflowScreens, toggleOverflow, lastTappedItem, setLastTappedItem }: OverflowMenuProps) {
  const handleDeepLink = useHandleDeepLink()
  const { height } = useWindowDimensions()
  const Item = useZuComponents('OverflowMenuItem') ?? PlainItem

  function choose({ name, link }: TabMenuItem) {
    report('menu_option_select', { menu_state: 'expanded', option_name: name }, Date.now())
    setLastTappedItem(name)
    handleDeepLink(link)
    toggleOverflow(true)
  }

  return (
    <FlatList
      data={overflowScreens}
      keyExtractor={({ name }) => name}
      showsVerticalScrollIndicator={false}
      style={{ maxHeight: height / 2.15 }}
      renderItem={({ item }) => (
        <PressableScale accessibilityRole="button" onPress={() => choose(item)} className="w-full">
          <Item nameId={item.name} label={item.label} Icon={item.Icon} isActive={item.name === lastTappedItem} />
        </PressableScale>
      )}
    />
  )
}

const PlainItem = ({ nameId, label = nameId, Icon, isActive }: OverflowMenuItemProps) => (
  <View className="flex-row items-center gap-2 p-4">
    <Icon width={32} height={32} />
    <ZuText component="OverflowMenu" element={isActive ? 'screenNameActive' : 'screenNameInactive'} textId={label} />
  </View>
)
