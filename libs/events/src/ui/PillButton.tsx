import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet } from 'react-native'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'
import { readableColour } from '../look/readableColour'

type PillButtonProps = {
  label: string
  isOn: boolean
  colours: { text: string; accent: string; onAccent: string; border: string }
  textStyles: EventTextStyles
  onPress: () => void
}

/** One of the options below a calendar. */
export const PillButton = ({ label, isOn, colours, textStyles, onPress }: PillButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    aria-selected={isOn}
    pressedOpacity={0.85}
    onPress={onPress}
    style={[styles.pill, isOn ? { backgroundColor: colours.accent, borderColor: colours.accent } : { borderColor: colours.border }]}
  >
    <ScalableText
      numberOfLines={1}
      style={[
        textStyles.button,
        fontOf(isOn ? textStyles.cardTitle : textStyles.button),
        { color: isOn ? readableColour(colours.accent, colours.onAccent, colours.text) : colours.text },
      ]}
    >
      {label}
    </ScalableText>
  </PressableScale>
)

const styles = StyleSheet.create({
  pill: { flex: 1, minHeight: 48, borderWidth: 1, borderRadius: 24, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
})
