import { attributeValueLabel } from '@events/attributeValueLabel'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import { Tooltip } from '../look/Tooltip'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import { Words } from '../look/Words'
import { CachedImage } from '../pictures/CachedImage'
import { iconUrl } from '../pictures/getImageUrl'
import type { TipboardPoi } from '../records/TipboardPoi'
import { chipsThatFit } from './chipsThatFit'
import { useTextWidths } from './useTextWidths'

/** Those with an icon and something to say. */
function chipsOf({ attributes = [] }: TipboardPoi) {
  return attributes.flatMap((attribute) => {
    const icon = iconUrl(attribute.images, { cropOverride: 'fit-in/64x64/' })
    const value = attributeValueLabel(attribute).trim()
    const { label = '' } = attribute
    return icon && value ? [{ key: `${label}-${value}`, icon, label, value }] : []
  })
}

type AttributeIconsProps = { poi: TipboardPoi; colours: PoiColours; text: PoiTextStyles }

/** What a place asks of its guests, as far as there is room; a pill counts the rest. */
export function AttributeIcons({ poi, colours, text }: AttributeIconsProps) {
  const { isWide } = useResponsiveLayout()
  const [rowWidth, setRowWidth] = useState(0)
  const chips = chipsOf(poi)
  const iconSize = isWide ? 24 : 18
  const style = isWide ? { ...text.caption, fontSize: 13 } : text.caption
  const { widths, copies } = useTextWidths(
    chips.map(({ value }) => value),
    style,
  )

  const chipWidths = widths.flatMap((width) => (width === undefined ? [] : [iconSize + 4 + width]))
  const isMeasured = rowWidth > 0 && chipWidths.length === chips.length
  const count = isMeasured ? chipsThatFit(chipWidths, rowWidth) : 0
  return (
    <View style={styles.row} onLayout={({ nativeEvent: { layout } }) => layout.width && setRowWidth(layout.width)}>
      {chips.length > 0 && copies}
      {chips.slice(0, count).map(({ key, icon, label, value }) => (
        <View key={key} style={styles.chip}>
          <Tooltip label={label}>
            <CachedImage uri={icon} fit="contain" tintColor={colours.primaryText} style={{ width: iconSize, height: iconSize }} />
          </Tooltip>
          <Words numberOfLines={1} style={[style, { color: colours.secondaryText }]}>
            {value}
          </Words>
        </View>
      ))}
      {isMeasured && count < chips.length && (
        <View style={[styles.rest, { backgroundColor: colours.pillBgGray }]}>
          <Words maxFontSizeMultiplier={0} style={[text.caption, styles.restCount, { color: colours.pillTextGray }]}>
            +{chips.length - count}
          </Words>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, overflow: 'hidden' },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  rest: { paddingHorizontal: 8, paddingVertical: 1, borderRadius: 100 },
  restCount: { fontSize: 11 },
})
