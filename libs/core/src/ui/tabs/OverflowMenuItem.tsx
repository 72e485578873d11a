import type { IconComponent } from '@core/brand/Icons'
import { type LookProps, useLook } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { overflowMenuItemColours, overflowMenuItemVariants } from './overflowMenuItemLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    OverflowMenuItem: OverflowMenuItemProps
  }
}

export type OverflowMenuItemProps = LookProps<typeof overflowMenuItemColours, typeof overflowMenuItemVariants> & {
  /** id of the item; also its text id if there is no `label` */
  nameId: string
  /** text id */
  label?: string
  Icon: IconComponent
  isActive: boolean
}

export function OverflowMenuItem({ nameId, label = nameId, Icon, isActive, ...look }: OverflowMenuItemProps) {
  const { colours, classes } = useLook(look, overflowMenuItemColours, overflowMenuItemVariants)
  return (
    <View className={classes.base()} style={{ backgroundColor: isActive ? colours.activeBackground : colours.inactiveBackground }}>
      <View className={classes.iconContainer()}>
        <Icon width={32} height={32} color={isActive ? colours.activeIcon : colours.inactiveIcon} />
      </View>
      <ZuText component="OverflowMenu" element={isActive ? 'screenNameActive' : 'screenNameInactive'} textId={label} />
    </View>
  )
}
