import type { IconComponent } from '@core/brand/Icons'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'

type InfoTextConditionProps = {
  /** a value and its name, with "|" between them */
  infoList: string[]
  Icon: IconComponent
  isDark: boolean
  colourIcon: string
  ground: string
}

/** Small values, one below the other. */
export function InfoTextCondition({ infoList, Icon, isDark, colourIcon, ground }: InfoTextConditionProps) {
  const text = { component: `InfoTextWeatherCondition${isDark ? 'Dark' : ''}`, on: ground }
  return (
    <View className="flex-row items-center gap-2">
      <Icon width={32} height={32} color={colourIcon} />
      <View>
        {infoList.map((line) => {
          const [value, label] = line.split('|')
          return (
            <View key={label} className="flex-row items-baseline gap-1">
              <ZuText {...text} element="valueText" text={value} />
              <ZuText {...text} element="labelText" text={label} />
            </View>
          )
        })}
      </View>
    </View>
  )
}
