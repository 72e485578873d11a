import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ActionButton } from '../look/ActionButton'
import { GuideSheet } from '../look/GuideSheet'
import type { PoiColours } from '../look/PoiColours'
import { DEFAULT_POI_TEXT_STYLES, type PoiTextStyles } from '../look/PoiTextStyles'
import { AxisSection } from './AxisSection'
import type { AxisState, FilterAxis, FilterState } from './FilterAxis'

type FilterSheetProps = {
  axes: FilterAxis[]
  state: FilterState
  colours: PoiColours
  text?: PoiTextStyles
  activeCount: number
  /** number of places in the list */
  resultCount: number
  visible: boolean
  /** called on every change; null removes the axis from the state */
  onChange: (label: string, state: AxisState | null) => void
  /** called by the button with the number of results; `onChange` has already reported all changes */
  onApply: () => void
  onReset: () => void
  onClose: () => void
}

export function FilterSheet({ axes, state, colours, text = DEFAULT_POI_TEXT_STYLES, ...sheet }: FilterSheetProps) {
  const { activeCount, resultCount, visible, onChange, onApply, onReset, onClose } = sheet
  return (
    <GuideSheet
      title="Filter"
      count={activeCount}
      closeLabel="Close filter sheet"
      cardWidth={560}
      colours={colours}
      text={text}
      visible={visible}
      onClose={onClose}
    >
      <ScrollView style={styles.body} contentContainerStyle={styles.axes}>
        {!axes.length && (
          <ScalableText style={[text.body, styles.empty, { color: colours.secondaryText }]}>
            No filters available for this venue.
          </ScalableText>
        )}
        {axes.map((axis) => (
          <AxisSection key={axis.label} axis={axis} axisState={state[axis.label]} colours={colours} text={text} onChange={onChange} />
        ))}
      </ScrollView>
      <View style={[styles.footer, { borderColor: colours.divider }]}>
        <ActionButton
          isMain
          label={`Show ${resultCount} result${resultCount === 1 ? '' : 's'}`}
          colours={colours}
          text={text}
          onPress={onApply}
        />
        <PressableScale accessibilityRole="button" onPress={onReset} style={styles.reset}>
          <ScalableText style={[text.button, { color: colours.primaryText }]}>Reset filters</ScalableText>
        </PressableScale>
      </View>
    </GuideSheet>
  )
}

const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  axes: { gap: 12, padding: 16 },
  empty: { paddingVertical: 24, textAlign: 'center' },
  footer: { padding: 16, paddingBottom: 8, gap: 4, borderTopWidth: StyleSheet.hairlineWidth },
  reset: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
