import { useZuActivePalette } from '@core/brand/palettes'
import { Hills } from '@widgets/Hills'
import type { ComponentType } from 'react'
import { View } from 'react-native'
import { iconColourOn } from './iconColourOn'
import PrimaryButton from './PrimaryButton'
import { ZuText, type ZuTextProps } from './ZuText'

type EmptyStateProps = {
  icon: ComponentType<{ color?: string; width?: number; height?: number; weight?: 'fill' }>
  iconColour?: string
  /** colour of the circle behind the icon */
  circleColour?: string
  title: ZuTextProps
  text?: ZuTextProps
  /** height of the tab bar that covers the bottom edge; the background drawing extends behind it */
  coveredHeight?: number
  /** such as "Try Again", or a link to the screen where the guest can add something */
  button?: { labelId: string; onPress: () => void; colour?: string }
}

/** Placeholder for an empty list, or for a screen or page that failed to load. */
export function EmptyState({ icon: Icon, iconColour, circleColour, title, text, coveredHeight = 0, button }: EmptyStateProps) {
  const { primary, highlight, canvas, textPrimary } = useZuActivePalette()
  const circle = circleColour ?? highlight
  return (
    <View className="flex-1 items-center justify-center" style={{ paddingBottom: coveredHeight }}>
      <Hills colour={primary} height={150 + coveredHeight} />
      <View className="w-20 h-20 items-center justify-center rounded-full" style={{ backgroundColor: circle }}>
        <Icon width={40} height={40} weight="fill" color={iconColour ?? iconColourOn(circle, canvas, textPrimary)} />
      </View>
      <View className="mt-6 gap-1 items-center" style={{ maxWidth: 300 }}>
        <ZuText {...title} style={[title.style, { textAlign: 'center' }]} />
        {text && <ZuText {...text} style={[text.style, { textAlign: 'center' }]} />}
      </View>
      {button && (
        <View className="w-full">
          <PrimaryButton
            buttonLabelId={button.labelId}
            onClick={button.onPress}
            buttonColour={button.colour}
            backgroundColour="transparent"
          />
        </View>
      )}
    </View>
  )
}
