import { Colours } from '@core/brand/flatColours'
import type { IconComponent } from '@core/brand/Icons'
import { PressableScale } from '@widgets/PressableScale'
import { useTitleLines } from '@widgets/useTitleLines'
import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import { View } from 'react-native'
import { ZuText } from './ZuText'

type ScreenHeaderTitleProps = {
  /** text style, from the styles of "ScreenHeader" */
  element: string
  /** takes precedence over `textId` */
  text?: string
  textId?: string
  Icon?: IconComponent
  iconColour?: string
  /** replaces the brand's text colour, for backgrounds on which that may be unreadable */
  colour?: string
  /** size of the icon */
  width?: number
  height?: number
  onBackPress?: () => void
  adjustsFontSizeToFit?: boolean
}

/** Title in the middle of a screen header. */
export function ScreenHeaderTitle({
  element,
  text,
  textId,
  Icon,
  iconColour = '#000000',
  colour,
  width = 24,
  height = 24,
  onBackPress,
  adjustsFontSizeToFit = false,
}: ScreenHeaderTitleProps) {
  return (
    <View className="max-w-full flex-row items-center gap-1 self-center">
      {onBackPress && (
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel="Back"
          hitSlop={10}
          onPress={onBackPress}
          style={{ position: 'absolute', left: -72, top: -2 }}
        >
          <CaretLeftIcon weight="bold" color={Colours.colourBackChevron} />
        </PressableScale>
      )}
      {Icon && <Icon width={width} height={height} color={iconColour} />}
      <ZuText
        accessibilityRole="header"
        component="ScreenHeader"
        element={element}
        text={text}
        textId={textId}
        numberOfLines={useTitleLines()}
        adjustsFontSizeToFit={adjustsFontSizeToFit}
        minimumFontScale={0.7}
        style={[{ flexShrink: 1, textAlign: 'center' }, colour ? { color: colour } : undefined]}
      />
    </View>
  )
}
