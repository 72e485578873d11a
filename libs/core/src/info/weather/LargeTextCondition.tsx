import type { IconComponent } from '@core/brand/Icons'
import { ZuText } from '@core/ui/ZuText'
import { Image } from 'expo-image'
import { View } from 'react-native'

type LargeTextConditionProps = {
  mainText: string
  mainTextUnit?: string
  subText: string
  Icon?: IconComponent
  /** image to show in place of `Icon`, in the same colour; pass only one of them */
  iconUrl?: string
  /** icon before `subText` */
  DirectionIcon?: IconComponent
  isDark?: boolean
  size?: 'large' | 'medium'
  colourIcon?: string
  surface?: string
}

/** A weather value in large text. */
export function LargeTextCondition({
  mainText,
  mainTextUnit,
  subText,
  Icon,
  iconUrl,
  DirectionIcon,
  isDark = false,
  size = 'large',
  colourIcon = '#111827',
  surface,
}: LargeTextConditionProps) {
  const text = { component: `LargeTextWeatherCondition${isDark ? 'Dark' : ''}`, on: surface }
  const iconSize = size === 'large' ? 40 : 32
  return (
    <View className="shrink flex-row items-center gap-2">
      {Icon && <Icon width={iconSize} height={iconSize} color={colourIcon} />}
      {iconUrl && <Image testID="iconUrl" source={iconUrl} tintColor={colourIcon} contentFit="contain" style={{ width: 50, height: 50 }} />}
      <View className="shrink">
        <View className="flex-row items-baseline gap-0.5">
          <ZuText {...text} element={size === 'large' ? 'mainText' : 'mainTextMedium'} text={mainText} maxFontSizeMultiplier={1.3} />
          {mainTextUnit && <ZuText {...text} element="mainTextUnit" text={mainTextUnit} />}
        </View>
        <View className="flex-row items-center gap-1">
          {DirectionIcon && <DirectionIcon width={14} height={14} color={colourIcon} />}
          <ZuText {...text} element={size === 'large' ? 'subText' : 'subTextMedium'} text={subText} />
        </View>
      </View>
    </View>
  )
}
