import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DatesToggle } from '../detail/DatesToggle'
import { ShowingRows } from '../detail/ShowingRows'
import type { EventSchedule } from '../EventWithSchedules'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import { pickDefaultSchedules } from '../times/eventDays'
import type { TimeZoneMode } from '../times/wallClock'
import { Section } from './Section'

type ModalScheduleSectionProps = {
  schedules: EventSchedule[]
  palette: EventColours
  textStyles: EventTextStyles
  timeZoneMode?: TimeZoneMode
  selectedDateLabel?: string
}

/** The schedule in the dialog. Until the guest expands it, it lists only the showings that `pickDefaultSchedules` selects. */
export function ModalScheduleSection({ schedules, palette, textStyles, timeZoneMode, selectedDateLabel }: ModalScheduleSectionProps) {
  const [openedAt] = useState(() => new Date())
  const [isExpanded, setExpanded] = useState(false)
  const { visible, hasMore } = pickDefaultSchedules(schedules, openedAt)
  const toggle = hasMore && (
    <DatesToggle isExpanded={isExpanded} colour={palette.link} textStyles={textStyles} onPress={() => setExpanded(!isExpanded)} />
  )
  return (
    <Section label={['Schedule', selectedDateLabel].filter(Boolean).join(' · ')} palette={palette} textStyles={textStyles} end={toggle}>
      <View style={styles.box}>
        <ShowingRows
          schedules={isExpanded ? schedules : visible}
          textColor={palette.primaryText}
          iconColor={palette.secondaryText}
          iconSize={14}
          textStyles={textStyles}
          timeZoneMode={timeZoneMode}
        />
      </View>
    </Section>
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderWidth: 1, borderRadius: 12, borderColor: 'rgba(128, 128, 128, 0.2)' },
})
