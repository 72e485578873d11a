import type { IconComponent } from '@core/brand/Icons'
import { ZuText } from '@core/ui/ZuText'
import { Image } from 'expo-image'
import { View } from 'react-native'
import { determineSplitStrategy, type SplitStrategy } from './weatherTexts'

type InfoTextConditionProps = {
  title?: string
  /** lines with a value and its label, which `splitStrategy` separates */
  infoList: string[]
  splitStrategy?: SplitStrategy
  Icon?: IconComponent
  /** image to show in place of `Icon`, in the same colour; pass only one of them */
  iconUrl?: string
  isDark?: boolean
  colourIcon?: string
  surface?: string
}

/** A list of weather values in small text. */
export function InfoTextCondition({
  title,
  infoList,
  splitStrategy = 'pipe',
  Icon,
  iconUrl,
  isDark = false,
  colourIcon = '#111827',
  surface,
}: InfoTextConditionProps) {
  const text = { component: `InfoTextWeatherCondition${isDark ? 'Dark' : ''}`, on: surface }
  const isNameFirst = splitStrategy === 'colon'
  return (
    <View className="flex-row items-center gap-2">
      {Icon && <Icon width={32} height={32} color={colourIcon} />}
      {iconUrl && <Image source={iconUrl} tintColor={colourIcon} contentFit="contain" style={{ width: 50, height: 50 }} />}
      <View>
        {title && <ZuText {...text} element="titleText" text={title} />}
        {infoList.map((line) => {
          const [value, name] = determineSplitStrategy(splitStrategy, line)
          return (
            <View
              key={line}
              className={isNameFirst ? 'flex-row-reverse items-baseline justify-end gap-2' : 'flex-row items-baseline gap-px'}
            >
              <ZuText {...text} element="valueText" text={value} />
              {name && <ZuText {...text} element="labelText" text={name} />}
            </View>
          )
        })}
      </View>
    </View>
  )
}
