import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import { fontOf } from '../look/fontOf'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import type { PoiGroup } from '../order/groupPois'

type SectionHeaderProps = {
  group: PoiGroup
  showsOpenCount: boolean
  /** moves the count to a second line if it does not fit beside the label */
  isLargeText: boolean
  colours: PoiColours
  text: PoiTextStyles
}

export function SectionHeader({ group: { label, openCount, totalCount }, showsOpenCount, isLargeText, colours, text }: SectionHeaderProps) {
  const { canvas, divider, primaryText } = colours
  const count = showsOpenCount ? `${openCount} / ${totalCount} Open` : `${totalCount} attraction${totalCount === 1 ? '' : 's'}`
  return (
    <View style={[styles.header, isLargeText && styles.wrapping, { backgroundColor: getCanvasStepShade(canvas, 2), borderColor: divider }]}>
      <ScalableText
        accessibilityRole="header"
        numberOfLines={isLargeText ? undefined : 1}
        style={[text.cardMeta, fontOf(text.bodyBold), isLargeText ? styles.wholeLabel : styles.label, { color: primaryText }]}
      >
        {label}
      </ScalableText>
      <ScalableText style={[text.caption, styles.count, { color: primaryText }]}>{count}</ScalableText>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  wrapping: { flexWrap: 'wrap' },
  label: { flex: 1 },
  // `maxWidth`, because phones never wrap a row whose only flexible child may both grow and shrink
  wholeLabel: { flexGrow: 1, maxWidth: '100%' },
  count: { fontVariant: ['tabular-nums'] },
})
