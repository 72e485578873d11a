import { PressableScale } from '@widgets/PressableScale'
import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import type { PropsWithChildren, ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { iconColourOn } from './iconColourOn'

type ScreenBarProps = PropsWithChildren<{
  background?: string
  /** of the way back, if it can be made out there */
  chevron?: string
  /** without it there is no way back */
  onBack?: () => void
  /** stands beside the chevron, and is pressed with it */
  backLabel?: ReactNode
}>

/** Over a screen: the way back at the left, and in the middle what it is. */
export function ScreenBar({ background, chevron = '#FFFFFF', onBack, backLabel, children }: ScreenBarProps) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={{ paddingTop: top, backgroundColor: background }}>
      <View className="min-h-14 justify-center">
        <View className="items-center px-14">{children}</View>
        {onBack && (
          <PressableScale
            accessibilityRole="button"
            accessibilityLabel="Back"
            onPress={onBack}
            className="absolute left-1.5 h-11 min-w-11 flex-row items-center gap-2 px-2.5"
          >
            <CaretLeftIcon size={24} weight="bold" color={background ? iconColourOn(background, chevron) : chevron} />
            {backLabel}
          </PressableScale>
        )}
      </View>
    </View>
  )
}
