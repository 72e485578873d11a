import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { ScrollView, StyleSheet, View } from 'react-native'
import { fontOf } from '../look/fontOf'
import { GuideSheet } from '../look/GuideSheet'
import { markColour } from '../look/markColour'
import type { PoiColours } from '../look/PoiColours'
import { DEFAULT_POI_TEXT_STYLES, type PoiTextStyles } from '../look/PoiTextStyles'
import type { PoiVenueMode } from '../records/TipboardConfig'
import type { PoiSortKey } from './sortPois'

type SortOption = { key: PoiSortKey; label: string; inVenueOnly?: boolean; requiresLocation?: boolean; requiresTandri?: boolean }

export const DEFAULT_SORT_OPTIONS: SortOption[] = [
  { key: 'name', label: 'Name (A–Z)' },
  { key: 'nextEvent', label: 'Next event time' },
  { key: 'waitTime', label: 'Wait time (shortest)', inVenueOnly: true },
  { key: 'distance', label: 'Distance (nearest)', requiresLocation: true },
  { key: 'fastTrack', label: 'Rize zurir first', requiresTandri: true },
]

type SortSheetProps = {
  options?: SortOption[]
  selected: PoiSortKey
  colours: PoiColours
  text?: PoiTextStyles
  venueMode: PoiVenueMode
  hasUserLocation?: boolean
  hasTandri?: boolean
  visible: boolean
  onSelect: (key: PoiSortKey) => void
  onClose: () => void
}

export function SortSheet({ options = DEFAULT_SORT_OPTIONS, selected, colours, text = DEFAULT_POI_TEXT_STYLES, ...sheet }: SortSheetProps) {
  const { venueMode, hasUserLocation = false, hasTandri = false, visible, onSelect, onClose } = sheet
  const offered = options.filter(
    ({ inVenueOnly, requiresLocation, requiresTandri }) =>
      (!inVenueOnly || venueMode === 'in-venue') && (!requiresLocation || hasUserLocation) && (!requiresTandri || hasTandri),
  )
  const { primaryText, secondaryText, divider } = colours
  const isDefault = selected === 'default'
  return (
    <GuideSheet
      title="Sort by"
      closeLabel="Close sort sheet"
      cardWidth={480}
      colours={colours}
      text={text}
      visible={visible}
      onClose={onClose}
    >
      <ScrollView style={styles.body} contentContainerStyle={styles.rows}>
        {offered.map(({ key, label }) => {
          const isSelected = key === selected
          return (
            <PressableScale
              key={key}
              accessibilityRole="radio"
              aria-checked={isSelected}
              accessibilityLabel={label}
              pressedOpacity={0.9}
              onPress={() => onSelect(key)}
              style={[styles.row, { borderColor: divider }]}
            >
              <ScalableText style={[text.body, styles.label, { color: primaryText }, isSelected && fontOf(text.bodyMedium)]}>
                {isSelected ? `✓ ${label}` : label}
              </ScalableText>
              <View style={[styles.mark, isSelected ? { borderWidth: 7, borderColor: markColour(colours) } : { borderColor: divider }]} />
            </PressableScale>
          )
        })}
        <PressableScale
          accessibilityRole="button"
          aria-disabled={isDefault}
          disabled={isDefault}
          onPress={() => onSelect('default')}
          style={[styles.reset, isDefault && { opacity: 0.5 }]}
        >
          <ScalableText style={[text.button, { color: isDefault ? secondaryText : primaryText }]}>Reset sort</ScalableText>
        </PressableScale>
      </ScrollView>
    </GuideSheet>
  )
}

const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  rows: { padding: 16, paddingTop: 4, paddingBottom: 8 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, borderBottomWidth: StyleSheet.hairlineWidth },
  label: { flex: 1 },
  mark: { width: 22, height: 22, borderRadius: 11, borderWidth: 1.5 },
  reset: { minHeight: 48, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
})
