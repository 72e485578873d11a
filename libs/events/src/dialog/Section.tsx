import { ScalableText } from '@widgets/ScalableText'
import type { PropsWithChildren, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'

type SectionProps = PropsWithChildren<{
  label: string
  palette: EventColours
  textStyles: EventTextStyles
  /** at the right end of the heading */
  end?: ReactNode
}>

export const Section = ({ label, palette, textStyles, end, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <ScalableText accessibilityRole="header" style={[styles.eyebrow, fontOf(textStyles.eyebrow), { color: palette.secondaryText }]}>
        {label.toUpperCase()}
      </ScalableText>
      {end}
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  section: { gap: 8, marginTop: 18, paddingHorizontal: 18 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  eyebrow: { flex: 1, fontSize: 11, lineHeight: 16, letterSpacing: 0.6 },
})
