import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import { fontOf } from '../look/fontOf'
import { SheetShell } from '../ui/SheetShell'
import { sheetCommonStyles } from '../ui/sheetStyles'
import type { EventSortKey } from './eventSort'
import type { SheetProps } from './SheetProps'

type SortSheetProps = SheetProps & { current: EventSortKey; distanceAvailable: boolean; onSelect: (sort: EventSortKey) => void }

/** Lets the guest choose the order of the list. */
export function SortSheet({ visible, colours, textStyles, labels, onClose, current, distanceAvailable, onSelect }: SortSheetProps) {
  const options: [EventSortKey, string][] = [
    ['date', labels.sortDate],
    ['alphabet', labels.sortAlphabet],
  ]
  if (distanceAvailable) options.push(['distance', labels.sortDistance])
  return (
    <SheetShell visible={visible} onClose={onClose} colours={colours} label={labels.sortBy}>
      <View style={sheetCommonStyles.sheetContent}>
        <ScalableText
          accessibilityRole="header"
          style={[sheetCommonStyles.sheetEyebrow, fontOf(textStyles.eyebrow), { color: colours.secondaryText }]}
        >
          {labels.sortBy}
        </ScalableText>
        <View accessibilityRole="radiogroup" accessibilityLabel={labels.sortBy} style={sheetCommonStyles.sheetSection}>
          {options.map(([key, label]) => {
            const isSelected = key === current
            const colour = isSelected ? colours.primary : colours.secondaryText
            return (
              <PressableScale
                key={key}
                accessibilityRole="radio"
                aria-checked={isSelected}
                accessibilityLabel={`Sort by ${label}`}
                pressedOpacity={0.6}
                onPress={() => onSelect(key)}
                style={styles.row}
              >
                <View style={[styles.ring, { borderColor: colour }]}>
                  {isSelected && <View style={[styles.dot, { backgroundColor: colour }]} />}
                </View>
                <ScalableText
                  style={[textStyles.body, fontOf(isSelected ? textStyles.cardTitle : textStyles.cardMeta), { color: colours.primaryText }]}
                >
                  {label}
                </ScalableText>
              </PressableScale>
            )
          })}
        </View>
      </View>
    </SheetShell>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  ring: { width: 20, height: 20, borderWidth: 2, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
