import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { useTitleLines } from '@widgets/useTitleLines'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import { StationIcon } from '../look/StationIcon'

type TitleRowProps = {
  title: string
  colours: PoiColours
  text: PoiTextStyles
  onBackPress?: () => void
  /** shown on the right */
  children: ReactNode
}

export const TitleRow = ({ title, colours: { primary, primaryText }, text, onBackPress, children }: TitleRowProps) => (
  <View style={styles.row}>
    <View style={onBackPress ? styles.side : styles.empty}>
      {onBackPress && (
        <PressableScale accessibilityRole="button" accessibilityLabel="Back" onPress={onBackPress} style={styles.back}>
          <ScalableText maxFontSizeMultiplier={1.2} style={[text.headline, { color: primary }]}>
            ‹
          </ScalableText>
        </PressableScale>
      )}
    </View>
    <View style={styles.title}>
      <StationIcon color={primaryText} />
      <ScalableText
        accessibilityRole="header"
        numberOfLines={useTitleLines()}
        style={[text.headline, styles.words, { color: primaryText }]}
      >
        {title}
      </ScalableText>
    </View>
    <View style={styles.side}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 6 },
  side: { width: 44 },
  // as wide as the other side, unless a long title needs the space
  empty: { flex: 1, maxWidth: 44 },
  back: { height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flexShrink: 1 },
})
