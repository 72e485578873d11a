import type { IconComponent } from '@core/brand/Icons'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import type { ViewStyle } from 'react-native'

type MenuItemProps = {
  Icon: IconComponent
  iconColor?: string
  iconWidth?: number
  iconHeight?: number
  textId: string
  /** for the lines around it */
  style?: ViewStyle
  onTap?: () => void
}

/** A row of the profile's menu. */
export const MenuItem = ({ Icon, iconColor = '#111827', iconWidth = 24, iconHeight = 24, textId, style, onTap }: MenuItemProps) => (
  <PressableScale accessibilityRole="button" onPress={onTap} className="min-h-14 flex-row items-center gap-3 px-4 py-2" style={style}>
    <Icon width={iconWidth} height={iconHeight} color={iconColor} />
    <ZuText component="Profile" element="menuText" textId={textId} style={{ flexShrink: 1 }} />
  </PressableScale>
)
