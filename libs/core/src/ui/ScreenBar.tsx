import { useZuActivePalette } from '@core/brand/palettes'
import { PressableScale } from '@widgets/PressableScale'
import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import { type PropsWithChildren, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { iconColourOn, textColourOn } from './iconColourOn'

type ScreenBarProps = PropsWithChildren<{
  background?: string
  /** of the way back, if it can be made out there */
  chevron?: string
  /** without it there is no way back */
  onBack?: () => void
  /** stands beside the chevron, and is pressed with it */
  backLabel?: ReactNode
  /** at the right end */
  buttons?: ReactNode
}>

/** Over a screen: the way back at the left, its buttons at the right, and in the middle what it is, as long as these leave room. */
export function ScreenBar({ background, chevron = '#FFFFFF', onBack, backLabel, buttons, children }: ScreenBarProps) {
  const { top } = useSafeAreaInsets()
  const { textPrimary } = useZuActivePalette()
  // a side may be narrower than what stands in it, and the title would lie over that
  const [buttonsWidth, setButtonsWidth] = useState(0)
  // a chevron beside a text is of its colour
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
