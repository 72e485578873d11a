import { useZuActivePalette } from '@core/brand/palettes'
import { PressableScale } from '@widgets/PressableScale'
import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import { type PropsWithChildren, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { iconColourOn, textColourOn } from './iconColourOn'

type ScreenBarProps = PropsWithChildren<{
  background?: string
  /** colour of the back button; replaced if it has too little contrast to `background` */
  chevron?: string
  /** omit it to hide the back button */
  onBack?: () => void
  /** shown next to the chevron, in the same button */
  backLabel?: ReactNode
  /** at the right end */
  buttons?: ReactNode
}>

/** Bar at the top of a screen: back button on the left, other buttons on the right. The title is centred if they leave enough room. */
export function ScreenBar({ background, chevron = '#FFFFFF', onBack, backLabel, buttons, children }: ScreenBarProps) {
  const { top } = useSafeAreaInsets()
  const { textPrimary } = useZuActivePalette()
  // measured because flexbox may make the right side narrower than its buttons, and the title would overlap them
  const [buttonsWidth, setButtonsWidth] = useState(0)
  // next to a label, use the contrast for text, so that chevron and label have the same colour
  const colourOn = backLabel ? textColourOn : iconColourOn
  return (
    <View style={{ paddingTop: top, backgroundColor: background }}>
      <View className="min-h-14 flex-row items-center">
        <View className="min-w-14 flex-1 items-start pl-1.5">
          {onBack && (
            <PressableScale
              accessibilityRole="button"
              accessibilityLabel="Back"
              onPress={onBack}
              className="h-11 min-w-11 flex-row items-center gap-2 px-2.5"
            >
              <CaretLeftIcon size={24} weight="bold" color={background ? colourOn(background, chevron, textPrimary) : chevron} />
              {backLabel}
            </PressableScale>
          )}
        </View>
        <View className="shrink items-center">{children}</View>
        <View className="flex-1 flex-row justify-end" style={{ minWidth: buttonsWidth ? Math.max(56, buttonsWidth) : 16 }}>
          <View className="flex-row items-center" onLayout={({ nativeEvent }) => setButtonsWidth(nativeEvent.layout.width)}>
            {buttons}
          </View>
        </View>
      </View>
    </View>
  )
}
