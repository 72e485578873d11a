import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'

type DateBubbleProps = {
  dayOfWeek: string
  date: string
  isActive: boolean
  /** gone by, or nothing is open */
  isInPast: boolean
  accentColor?: string
  backgroundColor?: string
}

/** A day of a week. */
export function DateBubble({ dayOfWeek, date, isActive, isInPast, accentColor, backgroundColor }: DateBubbleProps) {
  const fill = isActive ? accentColor : backgroundColor
  const active = isActive ? 'dateActive' : 'dateInactive'
  return (
    <View className="items-center">
      <ZuText component="VenueHoursScreen" element="dayText" text={dayOfWeek} maxFontSizeMultiplier={1.3} style={{ marginBottom: 8 }} />
      <View
        className={`h-10 w-10 items-center justify-center rounded-full ${isInPast ? 'bg-gray-300' : ''}`}
        // a day without hours can be the chosen one
        style={[!isInPast && { backgroundColor: fill }, (isActive || !isInPast) && { borderWidth: 2, borderColor: accentColor }]}
      >
        <ZuText component="VenueHoursScreen" element={isInPast ? 'dateInPast' : active} text={date} maxFontSizeMultiplier={1.3} />
      </View>
    </View>
  )
}
