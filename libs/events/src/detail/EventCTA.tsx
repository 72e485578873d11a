import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import type { EventWithSchedules } from '../EventWithSchedules'
import { DEFAULT_EVENT_TEXT_STYLES, type EventTextStyles } from '../look/eventTextStyles'

export type CallToAction = NonNullable<EventWithSchedules['callToAction']>

type EventCTAProps = {
  cta: CallToAction
  buttonBg: string
  buttonText: string
  ctaPressCallback?: (cta: CallToAction) => void
  dividerColor?: string
  textStyles?: EventTextStyles
}

/** The call to action of an event. It stays at the bottom while the page scrolls. */
export const EventCTA = ({
  cta,
  buttonBg,
  buttonText,
  ctaPressCallback,
  dividerColor = 'rgba(0, 0, 0, 0.08)',
  textStyles = DEFAULT_EVENT_TEXT_STYLES,
}: EventCTAProps) => (
  <View style={{ padding: 16, borderTopWidth: 1, borderColor: dividerColor }}>
    <CapsuleButton
      label={cta.label}
      background={buttonBg}
      colour={buttonText}
      textStyles={textStyles}
      onPress={() => ctaPressCallback?.(cta)}
    />
  </View>
)

type CapsuleButtonProps = {
  label?: string
  background: string
  colour: string
  textStyles: EventTextStyles
  /** for a button that is not a capsule */
  cornerRadius?: number
  onPress: () => void
}

export const CapsuleButton = ({ label, background, colour, textStyles, cornerRadius = 999, onPress }: CapsuleButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.capsule, { backgroundColor: background, borderRadius: cornerRadius }]}
  >
    <ScalableText style={[textStyles.button, styles.label, { color: colour }]}>{label}</ScalableText>
  </PressableScale>
)

const styles = StyleSheet.create({
  capsule: { minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 12 },
  label: { fontSize: 15, lineHeight: 20, letterSpacing: 0.15, textAlign: 'center' },
})
