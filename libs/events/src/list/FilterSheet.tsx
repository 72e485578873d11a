import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { CheckIcon } from 'phosphor-react-native/src/icons/Check'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { EventCategory } from '../EventWithSchedules'
import { fontOf } from '../look/fontOf'
import { SheetShell } from '../ui/SheetShell'
import { sheetCommonStyles } from '../ui/sheetStyles'
import type { SheetProps } from './SheetProps'

type FilterSheetProps = SheetProps & {
  categories: EventCategory[]
  selected: string[]
  /** called on every change */
  onApply: (categoryIds: string[]) => void
}

/** Filters the list by category. */
export function FilterSheet({ visible, colours, textStyles, labels, onClose, categories, selected, onApply }: FilterSheetProps) {
  const eyebrow = [sheetCommonStyles.sheetEyebrow, fontOf(textStyles.eyebrow)]
  // a press on a title in the list may have selected a category that is not offered here, such as "Other Events". It stays selected until
  // the guest changes something here
  const listed = selected.filter((chosen) => categories.some(({ id }) => id === chosen))
  return (
    <SheetShell visible={visible} onClose={onClose} colours={colours} label={labels.filterTitle}>
      <ScrollView contentContainerStyle={sheetCommonStyles.sheetContent}>
        <View style={styles.heading}>
          <ScalableText accessibilityRole="header" style={[eyebrow, { color: colours.secondaryText }]}>
            {labels.category}
          </ScalableText>
          {selected.length > 0 && (
            <PressableScale accessibilityRole="button" accessibilityLabel={labels.resetFilters} hitSlop={16} onPress={() => onApply([])}>
              <ScalableText style={[eyebrow, { color: colours.link }]}>{labels.resetFilters}</ScalableText>
            </PressableScale>
          )}
        </View>
        <View style={sheetCommonStyles.sheetSection}>
          {!categories.length && (
            <ScalableText style={[textStyles.body, sheetCommonStyles.sheetEmpty, { color: colours.secondaryText }]}>
              No categories available.
            </ScalableText>
          )}
          {categories.map(({ id, label }) => {
            if (!id) return null
            const isChecked = selected.includes(id)
            return (
              <PressableScale
                key={id}
                accessibilityRole="checkbox"
                aria-checked={isChecked}
                accessibilityLabel={label || id}
                onPress={() => onApply(isChecked ? listed.filter((other) => other !== id) : [...listed, id])}
                style={styles.row}
              >
                <View
                  style={[
                    styles.box,
                    isChecked ? { backgroundColor: colours.primary, borderColor: colours.primary } : { borderColor: colours.primaryText },
                  ]}
                >
                  {isChecked && <CheckIcon size={12} weight="bold" color={colours.canvas} />}
                </View>
                <ScalableText style={[textStyles.body, { flex: 1, color: colours.primaryText }]}>{label || id}</ScalableText>
              </PressableScale>
            )
          })}
        </View>
      </ScrollView>
    </SheetShell>
  )
}

const styles = StyleSheet.create({
  heading: { minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { width: 18, height: 18, borderWidth: 1.5, borderRadius: 5, alignItems: 'center', justifyContent: 'center' },
})
