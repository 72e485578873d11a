import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import { fontOf } from '../look/fontOf'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import type { PoiGroup } from '../order/groupPois'

type SectionHeaderProps = { group: PoiGroup; showsOpenCount: boolean; colours: PoiColours; text: PoiTextStyles }

export function SectionHeader({ group: { label, openCount, totalCount }, showsOpenCount, colours, text }: SectionHeaderProps) {
  const { canvas, divider, primaryText } = colours
  const count = showsOpenCount ? `${openCount} / ${totalCount} Open` : `${totalCount} attraction${totalCount === 1 ? '' : 's'}`
  return (
    <View style={[styles.header, { backgroundColor: getCanvasStepShade(canvas, 2), borderColor: divider }]}>
      <ScalableText
        accessibilityRole="header"
        numberOfLines={1}
        style={[text.cardMeta, fontOf(text.bodyBold), styles.label, { color: primaryText }]}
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
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  label: { flex: 1 },
  count: { fontVariant: ['tabular-nums'] },
})
