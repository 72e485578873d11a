import type { IconComponent } from '@core/brand/Icons'
import { type Look, useLook } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { overflowMenuItemColours, overflowMenuItemVariants } from './overflowMenuItemLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    OverflowMenuItem: OverflowMenuItemProps
  }
}

export type OverflowMenuItemProps = Look<typeof overflowMenuItemColours, typeof overflowMenuItemVariants> & {
  /** id of the item; also its text id if there is no `label` */
  nameId: string
  label?: string
  Icon: IconComponent
  isActive: boolean
}

export function OverflowMenuItem({ nameId, label = nameId, Icon, isActive, ...look }: OverflowMenuItemProps) {
  const { colours, slot } = useLook(look, overflowMenuItemColours, overflowMenuItemVariants)
  return (
    <View className={slot.base()} style={{ backgroundColor: isActive ? colours.activeBackground : colours.inactiveBackground }}>
      <View className={slot.iconContainer()}>
        <Icon width={32} height={32} color={isActive ? colours.activeIcon : colours.inactiveIcon} />
      </View>
      <ZuText component="OverflowMenu" element={isActive ? 'screenNameActive' : 'screenNameInactive'} textId={label} />
    </View>
  )
}
