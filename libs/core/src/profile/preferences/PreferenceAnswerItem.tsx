import { useFirstColour } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'

type PreferenceAnswerItemProps = {
  answerText?: string
  isSelected: boolean
  isDisabled?: boolean
  onPress: () => void
  borderColour?: string
  selectedBorderColour?: string
  selectedBackgroundColour?: string
  backgroundColour?: string
}

/** Whether a colour is translucent, so that the text's contrast depends on the background behind it. */
const isTranslucent = (colour = '') => /^rgba|^#\w{8}$/.test(colour)

/** An answer that can be selected and deselected. */
export function PreferenceAnswerItem({ answerText, isSelected, isDisabled, onPress, ...colours }: PreferenceAnswerItemProps) {
  const border = useFirstColour(colours.borderColour, 'colourPreferenceBorder', '#D8D8D8')
  const selectedBorder = useFirstColour(colours.selectedBorderColour, 'colourPreferenceAnswerBorder', 'colourAccent', '#D55C2D')
  const selectedSurface = useFirstColour(colours.selectedBackgroundColour, 'colourPreferenceAnswerSelected', 'rgba(213, 92, 45, 0.15)')
  const surface = useFirstColour(colours.backgroundColour, 'colourWhite', '#FFFFFF')
  const backgroundColor = isSelected ? selectedSurface : surface
  return (
    <PressableScale
      testID="preference-answer-item"
      accessibilityRole="button"
      aria-selected={isSelected}
      disabled={isDisabled}
      onPress={onPress}
      className="min-h-11 justify-center rounded-xl border px-4 py-2"
      style={{ borderColor: isSelected ? selectedBorder : border, backgroundColor }}
    >
      <ZuText
        component="PreferencesModal"
        element={isSelected ? 'selectedText' : 'answerText'}
        text={answerText}
        numberOfLines={1}
        on={isTranslucent(backgroundColor) ? surface : backgroundColor}
      />
    </PressableScale>
  )
}
