import { ScalableText } from '@widgets/ScalableText'
import { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots'
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EventSchedule } from '../EventWithSchedules'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'
import type { TimeZoneMode } from '../times/wallClock'
import { showingTexts } from './showingTexts'

type ShowingRowsProps = {
  schedules: EventSchedule[]
  textColor: string
  iconColor: string
  iconSize?: number
  textStyles: EventTextStyles
  timeZoneMode?: TimeZoneMode
  /** shown at the right end of each row */
  renderEnd?: (schedule: EventSchedule) => ReactNode
}

/** A row for each showing, with its day and time. */
export function ShowingRows({ schedules, textColor, iconColor, iconSize = 18, textStyles, timeZoneMode, renderEnd }: ShowingRowsProps) {
  const rows = schedules.flatMap((schedule) => {
    const texts = showingTexts(schedule, timeZoneMode)
    return texts ? [{ schedule, texts }] : []
  })
  const text = [styles.text, fontOf(textStyles.cardMeta), { color: textColor }]
  return rows.map(({ schedule, texts: { days, times } }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two showings may start at the same time
    <View key={`${schedule.start} ${index}`} style={[styles.row, index > 0 && styles.line]}>
      <View style={{ flex: 1, gap: 4 }}>
        <View style={styles.fact}>
          <CalendarDotsIcon size={iconSize} color={iconColor} />
          <ScalableText style={text}>{days}</ScalableText>
        </View>
        <View style={styles.fact}>
          <ClockIcon size={iconSize} color={iconColor} />
          <ScalableText style={text}>{times}</ScalableText>
        </View>
      </View>
      {renderEnd?.(schedule)}
    </View>
  ))
}

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingVertical: 10 },
  line: { borderTopWidth: 1, borderColor: 'rgba(128, 128, 128, 0.2)' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18, fontVariant: ['tabular-nums'] },
})
