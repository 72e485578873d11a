import type { IconComponent } from '@core/brand/Icons'
import { useFirstColour } from '@core/brand/useLook'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'

type MountainStatusItemProps = {
  open?: number
  total?: number
  Icon: IconComponent
  label: string
  isDark: boolean
  /** background colour of the card */
  surface: string
  /** the card's colour in the CMS, for the circle behind the icon; `iconBackgroundColour` overrides it */
  backgroundColour?: string
  iconColour?: string
  iconBackgroundColour?: string
  onPress: () => void
}

/** The number of open lifts, trails or activities. */
export function MountainStatusItem({
  open = 0,
  total = 0,
  Icon,
  label,
  isDark,
  surface,
  backgroundColour,
  iconColour,
  iconBackgroundColour,
  onPress,
}: MountainStatusItemProps) {
  const card = useFirstColour(...(isDark ? ['colourPrimary', 'primary'] : ['colourCard', 'canvas'])) ?? '#FFFFFF'
  const main = useFirstColour(...(isDark ? ['colourWhite', '#FFFFFF'] : ['colourPrimary', 'primary'])) ?? '#2563EB'
  const circleColour = iconBackgroundColour ?? backgroundColour ?? (isDark ? card : main)
  const text = { component: isDark ? 'MountainStatusDark' : 'MountainStatus', on: surface }
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${open} of ${total}`}
      onPress={onPress}
      className="flex-1 items-center gap-1"
    >
      <View
        className="h-14 w-14 items-center justify-center rounded-full"
        style={{ backgroundColor: circleColour, borderWidth: isDark ? 2 : 0, borderColor: iconBackgroundColour ?? main }}
      >
        <Icon width={36} height={36} color={iconColourOn(circleColour, iconColour ?? (isDark ? main : card), main)} />
      </View>
      <View className="flex-row">
        <ZuText {...text} element="openStatus" text={String(open)} />
        <ZuText {...text} element="totalStatus" text={`/${total}`} />
      </View>
      <ZuText {...text} element="statusLabel" text={label} />
    </PressableScale>
  )
}
