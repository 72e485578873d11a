import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'

type EmptyListProps = {
  colours: PoiColours
  text: PoiTextStyles
  /** only while there are active filters */
  onReset?: () => void
}

export const EmptyList = ({ colours: { secondaryText, link }, text, onReset }: EmptyListProps) => (
  <View style={styles.empty}>
    <ScalableText style={[text.body, styles.words, { color: secondaryText }]}>No points of interest match these filters.</ScalableText>
    {onReset && (
      <PressableScale accessibilityRole="button" onPress={onReset} style={[styles.reset, { borderColor: link }]}>
        <ScalableText style={[text.button, { color: link }]}>Reset filters</ScalableText>
      </PressableScale>
    )}
  </View>
)

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 20, paddingHorizontal: 32, paddingVertical: 48 },
  words: { maxWidth: 300, textAlign: 'center' },
  reset: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 24, borderWidth: 1, borderRadius: 100 },
})
