import type { IconComponent } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View, type ViewStyle } from 'react-native'

type MenuItemProps = {
  Icon: IconComponent
  iconColor?: string
  iconWidth?: number
  iconHeight?: number
  textId: string
  /** for the borders */
  style?: ViewStyle
  onTap?: () => void
  showChevron?: boolean
  /** without this icon, as in the core's own rows, there is no chevron */
  ChevronRight?: IconComponent
  chevronColor?: string
}

/** A row of the profile menu. */
export function MenuItem({
  Icon,
  iconColor = '#111827',
  iconWidth = 24,
  iconHeight = 24,
  textId,
  style,
  onTap,
  showChevron = true,
  ChevronRight,
  chevronColor = '#111827',
}: MenuItemProps) {
  const { canvas } = useZuActivePalette()
  return (
    <PressableScale accessibilityRole="button" onPress={onTap} className="min-h-14 flex-row items-center gap-3 px-4 py-2" style={style}>
      {/* the wrapper keeps long texts from shrinking the icon in a browser */}
      <View>
        <Icon width={iconWidth} height={iconHeight} color={iconColor} />
      </View>
      <ZuText component="Profile" element="menuText" textId={textId} on={canvas} style={{ flexGrow: 1, flexShrink: 1 }} />
      {showChevron && ChevronRight && <ChevronRight width={24} height={24} color={chevronColor} />}
    </PressableScale>
  )
}
