import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { useWindowDimensions, View } from 'react-native'

type WalletTabBarProps<Key extends string> = {
  tabs: { key: Key; labelId: string }[]
  current: Key
  onChoose: (key: Key) => void
  colours: { tabBarBackground?: string; tabIndicatorActive?: string; tabIndicatorInactive?: string }
}

/** Three tabs fit side by side on the narrowest phone. */
const minTabWidth = (screenWidth: number) => Math.min(104, 0.27 * screenWidth)

export const WalletTabBar = <Key extends string>({ tabs, current, onChoose, colours }: WalletTabBarProps<Key>) => {
  const minWidth = minTabWidth(useWindowDimensions().width)
  return (
    <View
      accessibilityRole="tablist"
      className="flex-row flex-wrap justify-center gap-x-4"
      style={{ backgroundColor: colours.tabBarBackground }}
    >
      {tabs.map(({ key, labelId }) => {
        const isCurrent = key === current
        return (
          <PressableScale
            key={key}
            accessibilityRole="tab"
            aria-selected={isCurrent}
            onPress={() => onChoose(key)}
            className="min-h-11 items-center justify-end gap-2"
            style={{ minWidth }}
          >
            <ZuText
              component="TicketsAndVouchersScreen"
              element={isCurrent ? 'selectedTabText' : 'unselectedTabText'}
              textId={labelId}
              on={colours.tabBarBackground}
            />
            <View
              className="h-1 w-full rounded-full"
              style={{ backgroundColor: isCurrent ? colours.tabIndicatorActive : colours.tabIndicatorInactive }}
            />
          </PressableScale>
        )
      })}
    </View>
  )
}
