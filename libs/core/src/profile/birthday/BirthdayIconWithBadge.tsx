import type { IconComponent } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { selectBirthdayTag } from '@core/state/guest/userPreferences'
import { useAppSelector } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'

type BirthdayIconWithBadgeProps = { Icon: IconComponent; color?: string; width?: number; height?: number }

/** Shows a badge until the guest's birthday is known. */
export function BirthdayIconWithBadge({ Icon, color, width = 24, height = 24 }: BirthdayIconWithBadgeProps) {
  const { error } = useZuActivePalette()
  const isKnown = useAppSelector(selectBirthdayTag) !== undefined
  return (
    <View style={{ width, height }}>
      <Icon width={width} height={height} color={color} />
      {!isKnown && (
        <View aria-hidden className="absolute -top-1 -right-1 h-[15px] w-[15px] items-center rounded-lg" style={{ backgroundColor: error }}>
          <ZuText component="BirthdayIconWithBadge" element="badgeText" text="!" on={error} allowFontScaling={false} />
        </View>
      )}
    </View>
  )
}
