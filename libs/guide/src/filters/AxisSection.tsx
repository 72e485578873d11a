import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { Platform, StyleSheet, View } from 'react-native'
import { fontOf } from '../look/fontOf'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import type { AxisState, FilterAxis } from './FilterAxis'
import { NumericAxis } from './NumericAxis'

export type AxisSectionProps = {
  axis: FilterAxis
  axisState?: AxisState
  colours: PoiColours
  text: PoiTextStyles
  /** called with null when the axis filters nothing */
  onChange: (label: string, state: AxisState | null) => void
}

type PropsOf<Kind> = AxisSectionProps & { axis: Extract<FilterAxis, { kind: Kind }> }

/** The controls of one filter: chips, a limit or a switch. */
export function AxisSection({ axis, ...props }: AxisSectionProps) {
  if (axis.kind === 'categorical') return <Chips axis={axis} {...props} />
  return axis.kind === 'numeric' ? <NumericAxis axis={axis} {...props} /> : <Switch axis={axis} {...props} />
}

/**
 * Names the group in browsers, because keyboard users skip the title, and "Yes" alone says nothing. Phones would announce the name as
 * additional text.
 */
const groupProps = (title: string) => Platform.OS === 'web' && ({ role: 'group', 'aria-label': title } as const)

function Chips({ axis: { label, displayLabel, values }, axisState, colours, text, onChange }: PropsOf<'categorical'>) {
  const selected = axisState?.kind === 'categorical' ? axisState.selected : []
  function toggle(value: string) {
    const others = selected.filter((one) => one !== value)
    const next = others.length < selected.length ? others : [...selected, value]
    onChange(label, next.length ? { kind: 'categorical', label, selected: next } : null)
  }

  const { surfaceMuted, primaryText, primary, canvas, divider } = colours
  return (
    <View {...groupProps(displayLabel)} style={[styles.section, { backgroundColor: surfaceMuted }]}>
      <ScalableText accessibilityRole="header" style={[text.bodyBold, { color: primaryText }]}>
        {displayLabel}
      </ScalableText>
      <View style={styles.chips}>
        {values.map((value) => {
          const isSelected = selected.includes(value)
          const look = isSelected ? { backgroundColor: primary, borderColor: primary } : { backgroundColor: canvas, borderColor: divider }
          return (
            <PressableScale
              key={value}
              accessibilityRole="checkbox"
              aria-checked={isSelected}
              accessibilityLabel={value}
              hitSlop={{ top: 4, bottom: 4 }}
              onPress={() => toggle(value)}
              style={[styles.chip, look]}
            >
              <ScalableText style={[text.cardMeta, { color: isSelected ? canvas : primaryText }]}>
                {isSelected ? `✓ ${value}` : value}
              </ScalableText>
            </PressableScale>
          )
        })}
      </View>
    </View>
  )
}

function Switch({ axis: { label, displayLabel }, axisState, colours, text, onChange }: PropsOf<'boolean'>) {
  const isOn = axisState?.kind === 'boolean' && axisState.value
  const { surfaceMuted, primaryText, primary, canvas, divider } = colours
  return (
    <PressableScale
      accessibilityRole="switch"
      aria-checked={isOn}
      accessibilityLabel={displayLabel}
      pressedOpacity={0.9}
      onPress={() => onChange(label, isOn ? null : { kind: 'boolean', label, value: true })}
      style={[styles.section, styles.row, { backgroundColor: surfaceMuted }]}
    >
      <ScalableText style={[text.body, fontOf(text.bodyBold), styles.rowLabel, { color: primaryText }]}>{displayLabel}</ScalableText>
      <View style={[styles.track, { backgroundColor: isOn ? primary : divider, alignItems: isOn ? 'flex-end' : 'flex-start' }]}>
        <View style={[styles.thumb, { backgroundColor: canvas }]} />
      </View>
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  section: { gap: 12, padding: 16, borderRadius: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 6, borderRadius: 100, borderWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  rowLabel: { flex: 1 },
  track: { width: 48, padding: 2, borderRadius: 14 },
  thumb: { width: 24, height: 24, borderRadius: 12 },
})
