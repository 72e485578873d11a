import { ScalableText } from '@widgets/ScalableText'
import { ScrollView, View } from 'react-native'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'
import { isSameLocalDay, localDayKey, startOfLocalDay } from '../times/localDays'
import { useNow } from '../times/now'
import { MonthCalendar } from '../ui/MonthCalendar'
import { PillButton } from '../ui/PillButton'
import { SheetShell } from '../ui/SheetShell'
import { sheetCommonStyles } from '../ui/sheetStyles'

type SchedulePickerSheetProps = {
  visible: boolean
  /** sorted */
  availableDays: Date[]
  selected?: Date
  textColor: string
  secondaryTextColor: string
  primaryColor: string
  onPrimaryColor: string
  surfaceColor: string
  textStyles: EventTextStyles
  onClose: () => void
  /** called with one of the available days; without a day for "All dates" and for a day that is not available */
  onSelect: (day?: Date) => void
}

/** Lets the guest pick one of the days on which an event takes place. */
export const SchedulePickerSheet = ({ visible, onClose, ...content }: SchedulePickerSheetProps) => (
  <SheetShell visible={visible} onClose={onClose} colours={{ canvas: content.surfaceColor }} label="Pick a date">
    <Days {...content} />
  </SheetShell>
)

function Days({
  availableDays,
  selected,
  textColor,
  secondaryTextColor,
  primaryColor,
  onPrimaryColor,
  textStyles,
  onSelect,
}: Omit<SchedulePickerSheetProps, 'visible' | 'onClose'>) {
  const today = startOfLocalDay(useNow())
  const look = { text: textColor, accent: primaryColor, onAccent: onPrimaryColor }
  return (
    <ScrollView contentContainerStyle={sheetCommonStyles.sheetContent}>
      <ScalableText accessibilityRole="header" style={[sheetCommonStyles.sheetTitle, fontOf(textStyles.headline), { color: textColor }]}>
        Pick a date
      </ScalableText>
      <MonthCalendar
        firstShown={selected ?? availableDays[0] ?? today}
        today={today}
        selected={selected}
        marked={new Set(availableDays.map(localDayKey))}
        onPressDay={(day) => onSelect(availableDays.find((available) => isSameLocalDay(available, day)))}
        colours={{ ...look, quietText: secondaryTextColor }}
        textStyles={textStyles}
      />
      <View style={{ flexDirection: 'row' }}>
        <PillButton
          label="All dates"
          isOn={!selected}
          colours={{ ...look, border: 'rgba(128, 128, 128, 0.3)' }}
          textStyles={textStyles}
          onPress={() => onSelect()}
        />
      </View>
      {!availableDays.length && (
        <ScalableText style={[textStyles.body, sheetCommonStyles.sheetEmpty, { color: secondaryTextColor }]}>
          No upcoming dates available.
        </ScalableText>
      )}
    </ScrollView>
  )
}
