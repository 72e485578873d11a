import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet } from 'react-native'
import type { PoiColours } from './PoiColours'
import type { PoiTextStyles } from './PoiTextStyles'

type ActionButtonProps = {
  label: string
  colours: PoiColours
  text: PoiTextStyles
  /** one per screen; the others have an outline */
  isMain?: boolean
  disabled?: boolean
  onPress: () => void
}

/** A button with the full width of its parent. */
export function ActionButton({ label, colours, text, isMain = false, disabled = false, onPress }: ActionButtonProps) {
  const { primary, canvas, link } = colours
  return (
    <PressableScale
      accessibilityRole="button"
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
      style={[styles.button, { borderColor: isMain ? primary : link, opacity: disabled ? 0.4 : 1 }, isMain && { backgroundColor: primary }]}
    >
      <ScalableText style={[text.button, styles.label, { color: isMain ? canvas : link }]}>{label}</ScalableText>
    </PressableScale>
  )
}

/** A placeholder for buttons that are still loading. */
export const ActionLoading = ({ label, colours: { primary, canvas } }: { label: string; colours: PoiColours }) => (
  <PressableScale disabled style={[styles.button, { borderColor: primary, backgroundColor: primary }]}>
    <Loader colour={canvas} size={20} label={label} />
  </PressableScale>
)

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    paddingVertical: 13,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1,
  },
  label: { textAlign: 'center' },
})
