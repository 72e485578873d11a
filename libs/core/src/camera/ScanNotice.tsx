import { iconColourOn } from '@core/ui/iconColourOn'
import type { ComponentType, PropsWithChildren } from 'react'
import { View } from 'react-native'

type ScanNoticeProps = PropsWithChildren<{
  className: string
  Icon: ComponentType<{ color: string; size: number; weight: 'fill' }>
  /** colour of the circle behind the icon */
  colour?: string
}>

/** Message in place of the camera image. */
export function ScanNotice({ className, Icon, colour = '#FFFFFF', children }: ScanNoticeProps) {
  return (
    <View className={className}>
      <View className="w-20 h-20 mb-6 items-center justify-center rounded-full" style={{ backgroundColor: colour }}>
        <Icon size={40} weight="fill" color={iconColourOn(colour, '#FFFFFF')} />
      </View>
      <View className="items-center" style={{ maxWidth: 320 }}>
        {children}
      </View>
    </View>
  )
}
