import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'

type WalletTabBarProps<Key extends string> = {
  tabs: { key: Key; labelId: string }[]
  current: Key
  onChoose: (key: Key) => void
  colours: { tabBarBackground?: string; tabIndicatorActive?: string; tabIndicatorInactive?: string }
}

export const WalletTabBar = <Key extends string>({ tabs, current, onChoose, colours }: WalletTabBarProps<Key>) => (
  <View accessibilityRole="tablist" className="flex-row justify-center gap-4" style={{ backgroundColor: colours.tabBarBackground }}>
    {tabs.map(({ key, labelId }) => {
      const isCurrent = key === current
      return (
        <PressableScale
          key={key}
          accessibilityRole="tab"
          accessibilityState={{ selected: isCurrent }}
          onPress={() => onChoose(key)}
          className="min-h-11 min-w-[104px] items-center justify-end gap-2"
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
