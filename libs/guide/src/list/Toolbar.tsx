import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { ArrowsDownUp } from 'phosphor-react-native/src/icons/ArrowsDownUp'
import { FunnelSimple } from 'phosphor-react-native/src/icons/FunnelSimple'
import { StyleSheet, View } from 'react-native'
import { markColour } from '../look/markColour'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'

/** Includes the date unless it is today, so that old wait times do not look current. */
function formatUpdated(updatedAt: number, now: Date): string {
  const time = { hour: 'numeric', minute: '2-digit' } as const
  const isToday = new Date(updatedAt).toDateString() === now.toDateString()
  return new Date(updatedAt).toLocaleString([], isToday ? time : { month: 'short', day: 'numeric', ...time })
}

type ToolbarProps = {
  /** in ms since 1970; without it, no time is shown */
  lastUpdated?: number | null
  now: Date
  activeCount: number
  colours: PoiColours
  text: PoiTextStyles
  onSort: () => void
  onFilter: () => void
}

export function Toolbar({ lastUpdated, now, activeCount, colours, text, onSort, onFilter }: ToolbarProps) {
  const { primary, canvas, secondaryText } = colours
  return (
    <View style={styles.bar}>
      <ScalableText style={[text.caption, styles.updated, { color: secondaryText }]}>
        {lastUpdated ? `Last updated: ${formatUpdated(lastUpdated, now)}` : ''}
      </ScalableText>
      <PressableScale accessibilityRole="button" accessibilityLabel="Sort" onPress={onSort} style={styles.button}>
        <ArrowsDownUp size={24} color={primary} />
      </PressableScale>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={activeCount ? `Filter, ${activeCount} active` : 'Filter'}
        aria-selected={activeCount > 0}
        onPress={onFilter}
        style={styles.button}
      >
        <FunnelSimple size={24} color={primary} />
        {activeCount > 0 && <View style={[styles.dot, { backgroundColor: markColour(colours), borderColor: canvas }]} />}
      </PressableScale>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { minHeight: 45, flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 6 },
  updated: { flex: 1, fontVariant: ['tabular-nums'] },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute', top: 8, right: 8, width: 10, height: 10, borderRadius: 5, borderWidth: 1 },
})
