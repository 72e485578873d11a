import { ScalableText } from '@widgets/ScalableText'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CachedImage } from '../images/CachedImage'
import { Pill } from '../look/Pill'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import { Tooltip } from '../look/Tooltip'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import type { TipboardPoi } from '../records/TipboardPoi'
import { attributeChips } from './attributeChips'
import { chipsThatFit } from './chipsThatFit'
import { useTextWidths } from './useTextWidths'

const gap = 12
const pillPadding = 12

type CardFooterProps = {
  id: string
  poi: TipboardPoi
  /** shown at the right edge: the wait time or the next show */
  pill?: { label: string; bg: string; fg: string } | null
  colours: PoiColours
  text: PoiTextStyles
  /** lets texts wrap, and moves the pill to a second line if necessary, instead of truncating them */
  isLargeText: boolean
}

/** The attributes of a place, as many as fit beside the pill. A count such as "+3" stands for the rest. */
export function CardFooter({ id, poi, pill, colours, text, isLargeText }: CardFooterProps) {
  const { isWide } = useResponsiveLayout()
  // a recycled row keeps this width, which saves a second layout
  const [footerWidth, setFooterWidth] = useState(0)
  const chips = attributeChips(poi)
  const iconSize = isWide ? 24 : 18
  const style = isWide ? { ...text.caption, fontSize: 13 } : text.caption
  const { widths, copies } = useTextWidths([pill?.label ?? '', ...chips.map(({ value }) => value)], style)

  const [pillWidth, ...valueWidths] = widths
  const isMeasured = footerWidth > 0 && pillWidth !== undefined && valueWidths.every((width) => width !== undefined)
  const availableWidth = footerWidth - (pill ? (pillWidth ?? 0) + 2 * pillPadding + gap : 0)
  const chipWidths = isMeasured ? valueWidths.map((width) => iconSize + 4 + width) : []
  // the icon and about four letters: a chip with less of its value is useless
  const [firstWidth = 0] = valueWidths
  const minFirstWidth = iconSize + 4 + (4 * firstWidth) / (chips[0]?.value.length ?? 1)
  const { count, hasRestCount } = chipsThatFit(chipWidths, availableWidth, minFirstWidth)
  return (
    <View
      id={id}
      style={[styles.footer, isLargeText && styles.wrapping]}
      onLayout={({ nativeEvent: { layout } }) => layout.width && setFooterWidth(layout.width)}
    >
      {copies}
      <View style={[styles.chips, isLargeText ? styles.wrapping : styles.besidePill]}>
        {chips.slice(0, count).map(({ key, icon, label, value }) => (
          <View key={key} style={[styles.chip, count === 1 && styles.shrinking]}>
            <Tooltip label={label}>
              <CachedImage uri={icon} fit="contain" tintColor={colours.primaryText} style={{ width: iconSize, height: iconSize }} />
            </Tooltip>
            <ScalableText numberOfLines={isLargeText ? undefined : 1} style={[style, styles.shrinking, { color: colours.secondaryText }]}>
              {value}
            </ScalableText>
          </View>
        ))}
        {hasRestCount && (
          <View style={[styles.rest, { backgroundColor: colours.pillBgGray }]}>
            <ScalableText maxFontSizeMultiplier={0} style={[text.caption, styles.restCount, { color: colours.pillTextGray }]}>
              +{chips.length - count}
            </ScalableText>
          </View>
        )}
      </View>
      {pill && (
        <Pill
          {...pill}
          text={text}
          textStyle={isWide ? { fontSize: 13 } : undefined}
          canWrap={isLargeText}
          style={[styles.pill, isLargeText && styles.shrinking]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { minHeight: 24, flexDirection: 'row', alignItems: 'center', columnGap: gap, rowGap: 4 },
  wrapping: { flexWrap: 'wrap', maxWidth: '100%' },
  chips: { flexDirection: 'row', alignItems: 'center', columnGap: gap, rowGap: 4 },
  besidePill: { flex: 1 },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinking: { flexShrink: 1 },
  rest: { paddingHorizontal: 8, paddingVertical: 1, borderRadius: 100 },
  pill: { marginLeft: 'auto', paddingHorizontal: pillPadding },
  restCount: { fontSize: 11 },
})
