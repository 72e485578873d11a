import { LiveRegion } from '@widgets/LiveRegion'
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import { fontOf } from '../look/fontOf'
import { markColour } from '../look/markColour'
import type { AxisSectionProps } from './AxisSection'
import type { FilterAxis } from './FilterAxis'

type NumericAxisProps = AxisSectionProps & { axis: Extract<FilterAxis, { kind: 'numeric' }> }

const hourUnits = ['h', 'hour', 'hours']

/** A limit that changes in steps. From "Any", it goes up from the lowest value or down from the highest. */
export function NumericAxis({ axis, axisState, colours, text, onChange }: NumericAxisProps) {
  const { label, displayLabel, min, max, unit = '' } = axis
  const value = axisState?.kind === 'numeric' ? axisState.value : null
  const step = hourUnits.includes(unit) ? 1 : 5
  const setTo = (next: number) => onChange(label, { kind: 'numeric', label, value: next })
  function lower() {
    const next = Math.max(min, (value ?? max) - step)
    // the lowest and the highest value are equal: there is nothing to limit
    if (next === max) onChange(label, null)
    else setTo(next)
  }

  const { surfaceMuted, primaryText, secondaryText, divider } = colours
  const filled = value === null || max <= min ? 0 : Math.min(1, (value - min) / (max - min))
  const shown = `${value ?? 'Any'} ${unit}`.trim()
  return (
    <View style={[styles.section, { backgroundColor: surfaceMuted }]}>
      <View style={styles.row}>
        <ScalableText style={[text.bodyBold, styles.title, { color: primaryText }]}>{displayLabel}</ScalableText>
        <LiveRegion announcement={shown}>
          <ScalableText style={[text.bodyMedium, styles.value, { color: primaryText }]}>{shown}</ScalableText>
        </LiveRegion>
      </View>
      <View style={styles.row}>
        <Step sign="−" label={`${displayLabel}: less`} colours={colours} text={text} onPress={lower} />
        <View style={styles.scale}>
          <View style={[styles.bar, { backgroundColor: divider }]}>
            <View style={[styles.bar, { width: `${100 * filled}%`, backgroundColor: markColour(colours) }]} />
          </View>
          <View style={styles.ends}>
            {[min, max].map((end, place) => (
              <ScalableText key={place === 0 ? 'min' : 'max'} style={[text.caption, fontOf(text.body), { color: secondaryText }]}>
                {end}
              </ScalableText>
            ))}
          </View>
        </View>
        <Step
          sign="+"
          label={`${displayLabel}: more`}
          colours={colours}
          text={text}
          onPress={() => setTo(Math.min(max, (value ?? min) + step))}
        />
      </View>
    </View>
  )
}

type StepProps = Pick<AxisSectionProps, 'colours' | 'text'> & { sign: string; label: string; onPress: () => void }

const Step = ({ sign, label, colours, text, onPress }: StepProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.step, { backgroundColor: colours.canvas, borderColor: colours.divider }]}
  >
    <ScalableText maxFontSizeMultiplier={1.4} style={[text.headline, styles.sign, { color: colours.primaryText }]}>
      {sign}
    </ScalableText>
  </PressableScale>
)

const styles = StyleSheet.create({
  section: { gap: 12, padding: 16, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  value: { fontVariant: ['tabular-nums'] },
  scale: { flex: 1, gap: 4, paddingTop: 20 },
  bar: { height: 6, borderRadius: 3 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, borderWidth: 1 },
  sign: { fontSize: 20, lineHeight: 24 },
})
