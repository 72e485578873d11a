import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots'
import { XIcon } from 'phosphor-react-native/src/icons/X'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { EventSchedule, EventWithSchedules } from '../EventWithSchedules'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'
import type { EventPlanCallbacks } from '../planItem'
import { pickDefaultSchedules, schedulesOnDay } from '../times/eventDays'
import { gregorianFormat } from '../times/gregorianFormat'
import { localDayKey, startOfLocalDay } from '../times/localDays'
import { showingSpan } from '../times/showingSpan'
import type { TimeZoneMode } from '../times/wallClock'
import { PlanToggleButton } from '../ui/PlanToggleButton'
import { DatesToggle } from './DatesToggle'
import { SchedulePickerSheet } from './SchedulePickerSheet'
import { ShowingRows } from './ShowingRows'

type ScheduleSectionProps = {
  event: EventWithSchedules
  schedules: EventSchedule[]
  textColor: string
  secondaryTextColor: string
  iconColor: string
  linkColor: string
  primaryColor: string
  onPrimaryColor: string
  surfaceColor: string
  timeZoneMode?: TimeZoneMode
  textStyles: EventTextStyles
  plan?: EventPlanCallbacks
}

/** From this number of showings on, the guest can pick a day in the expanded schedule. */
const DAY_PICKER_MIN_SHOWINGS = 11

/** The days on which a showing starts, in the phone's time zone, sorted. */
function startDays(schedules: EventSchedule[]): Date[] {
  const days = schedules.flatMap((schedule) => {
    const span = showingSpan(schedule)
    return span ? [startOfLocalDay(new Date(span.start))] : []
  })
  return [...new Map(days.map((day) => [localDayKey(day), day])).values()].sort((one, other) => one.getTime() - other.getTime())
}

/** The schedule of an event. Until the guest expands it, it lists only the showings that `pickDefaultSchedules` selects. */
export function ScheduleSection({
  event,
  schedules,
  linkColor,
  onPrimaryColor,
  textStyles,
  timeZoneMode,
  plan,
  ...look
}: ScheduleSectionProps) {
  // fixed on mount, so that the list does not change at midnight while the guest is reading
  const [openedAt] = useState(() => new Date())
  const [isExpanded, setExpanded] = useState(false)
  const [pickedDay, setPickedDay] = useState<Date>()
  const [isPicking, setPicking] = useState(false)
  if (!schedules.length) return null

  const { visible, hasMore } = pickDefaultSchedules(schedules, openedAt)
  const expandedSchedules = pickedDay ? schedulesOnDay(schedules, pickedDay) : schedules
  const rows = (
    <ShowingRows
      schedules={isExpanded ? expandedSchedules : visible}
      textColor={look.textColor}
      iconColor={look.iconColor}
      textStyles={textStyles}
      timeZoneMode={timeZoneMode}
      renderEnd={({ start }) => (
        <PlanToggleButton event={event} plan={plan} linkColor={linkColor} onPrimaryColor={onPrimaryColor} scheduleStart={start} />
      )}
    />
  )
  return (
    <View style={{ gap: 12 }}>
      <View style={styles.heading}>
        <ScalableText accessibilityRole="header" style={[styles.eyebrow, fontOf(textStyles.eyebrow), { color: look.secondaryTextColor }]}>
          SCHEDULE
        </ScalableText>
        {isExpanded && schedules.length >= DAY_PICKER_MIN_SHOWINGS && (
          <PressableScale accessibilityRole="button" accessibilityLabel="Pick a date" hitSlop={12} onPress={() => setPicking(true)}>
            <CalendarDotsIcon size={20} color={linkColor} />
          </PressableScale>
        )}
        {hasMore && (
          <DatesToggle
            isExpanded={isExpanded}
            colour={linkColor}
            textStyles={textStyles}
            onPress={() => {
              setExpanded(!isExpanded)
              setPickedDay(undefined)
            }}
          />
        )}
      </View>
      {pickedDay && (
        <PickedDay
          day={pickedDay}
          background={linkColor}
          colour={look.surfaceColor}
          textStyles={textStyles}
          onClear={() => setPickedDay(undefined)}
        />
      )}
      {isExpanded ? (
        <ScrollView nestedScrollEnabled style={[styles.box, { maxHeight: 300 }]}>
          {rows}
        </ScrollView>
      ) : (
        <View style={styles.box}>{rows}</View>
      )}
      <SchedulePickerSheet
        {...look}
        visible={isPicking}
        availableDays={startDays(schedules)}
        selected={pickedDay}
        onPrimaryColor={onPrimaryColor}
        textStyles={textStyles}
        onClose={() => setPicking(false)}
        onSelect={(day) => {
          setPickedDay(day)
          setPicking(false)
        }}
      />
    </View>
  )
}

type PickedDayProps = { day: Date; background: string; colour: string; textStyles: EventTextStyles; onClear: () => void }

const PickedDay = ({ day, background, colour, textStyles, onClear }: PickedDayProps) => (
  <View style={[styles.chip, { backgroundColor: background }]}>
    <ScalableText numberOfLines={1} style={[textStyles.caption, { color: colour }]}>
      {gregorianFormat(undefined, { weekday: 'short', month: 'short', day: 'numeric' }).format(day)}
    </ScalableText>
    <PressableScale accessibilityRole="button" accessibilityLabel="Clear date filter" hitSlop={14} onPress={onClear}>
      <XIcon size={14} weight="bold" color={colour} />
    </PressableScale>
  </View>
)

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  eyebrow: { flexGrow: 1, fontSize: 11, lineHeight: 16, letterSpacing: 0.6 },
  box: { borderWidth: 1, borderColor: 'rgba(128, 128, 128, 0.2)' },
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
  },
})
