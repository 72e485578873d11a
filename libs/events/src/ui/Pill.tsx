import { ScalableText } from '@widgets/ScalableText'
import { useTitleLines } from '@widgets/useTitleLines'
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'

type PillProps = { label: string; colour: string; labelStyle?: TextStyle; style: ViewStyle }

/** A short label on a rounded background. */
export const Pill = ({ label, colour, labelStyle, style }: PillProps) => (
  <View style={[styles.pill, style]}>
    <ScalableText numberOfLines={useTitleLines()} style={[styles.label, labelStyle, { color: colour }]}>
      {label}
    </ScalableText>
  </View>
)

const styles = StyleSheet.create({
  pill: { flexShrink: 1, borderRadius: 999, paddingHorizontal: 10, paddingVertical: 3 },
  label: { fontSize: 12, lineHeight: 16 },
})
