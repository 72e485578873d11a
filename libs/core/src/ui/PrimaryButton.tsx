import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'
import { iconColourOn } from './iconColourOn'
import { ZuText } from './ZuText'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    PrimaryButton: PrimaryButtonProps
  }
}

type PrimaryButtonProps = {
  /** takes precedence over `buttonLabelId` */
  buttonLabel?: string
  buttonLabelId?: string
  onClick?: () => void
  borderTop?: boolean
  buttonColour?: string
  /** colour of the area around the button */
  backgroundColour?: string
  inactive?: boolean
  /** shows a spinner instead of the label and ignores presses */
  busy?: boolean
}

/** Main action of a screen or sheet, at full width. */
export default function PrimaryButton({
  buttonLabel,
  buttonLabelId,
  onClick,
  borderTop = false,
  buttonColour,
  backgroundColour,
  inactive = false,
  busy = false,
}: PrimaryButtonProps) {
  const { canvas, textPrimary } = useZuActivePalette()
  const surroundingColour = useFirstColour(backgroundColour, 'colourWhite', 'canvas')
  const activeFill = useFirstColour(buttonColour, 'colourButtonPrimary', 'colourPrimary', 'primary', 'highlight') ?? canvas
  const fill = inactive ? '#E5E7EB' : activeFill

  function press() {
    if (inactive) console.log('Button Inactive')
    else if (!busy) onClick?.()
  }

  return (
    <View
      className={`items-center justify-center p-4 ${borderTop ? 'border-t border-gray-300' : ''}`}
      style={{ backgroundColor: surroundingColour }}
    >
      <PressableScale
        accessibilityRole="button"
        aria-disabled={inactive}
        aria-busy={busy}
        className="w-full min-h-12 px-4 py-2 rounded-xl items-center justify-center"
        style={{ backgroundColor: fill }}
        onPress={press}
      >
        <ZuText
          component="PrimaryButton"
          element={inactive ? 'primaryButtonInactive' : 'primaryButtonActive'}
          text={buttonLabel}
          textId={buttonLabelId}
          style={{ opacity: busy ? 0 : 1, textAlign: 'center' }}
        />
        {busy && (
          <View className="absolute">
            <Loader size={20} colour={iconColourOn(fill, canvas, textPrimary)} />
          </View>
        )}
      </PressableScale>
    </View>
  )
}
