import { useZuActivePalette } from '@core/brand/palettes'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import type { ComponentProps } from 'react'
import { View } from 'react-native'

type DateBubbleProps = {
  /** one letter */
  dayOfWeek: string
  /** day of the month */
  date: string
  isActive: boolean
  /** also true if nothing is open on that day */
  isInPast: boolean
  accentColor?: string
  backgroundColor?: string
  button: Pick<ComponentProps<typeof PressableScale>, 'accessibilityLabel' | 'aria-selected' | 'disabled' | 'onPress'>
}

const pastFill = '#D1D5DB'

/** A selectable day in the calendar of opening hours. */
export function DateBubble({
  dayOfWeek,
  date,
  isActive,
  isInPast,
  accentColor = '#111827',
  backgroundColor = '#FFFFFF',
  button,
}: DateBubbleProps) {
  const { textPrimary } = useZuActivePalette()
  const isFilled = isActive && !isInPast
  const ring = isFilled ? accentColor : iconColourOn(backgroundColor, accentColor, textPrimary)
  const unfilled = isInPast ? { fill: pastFill, element: 'dateInPast' } : { fill: backgroundColor, element: 'dateInactive' }
  const { fill, element } = isFilled ? { fill: accentColor, element: 'dateActive' } : unfilled
  return (
    <View className="items-center">
      <ZuText component="VenueHoursScreen" element="dayText" text={dayOfWeek} maxFontSizeMultiplier={1.3} style={{ marginBottom: 8 }} />
      {/* the weekday above is outside the button, so that the accessible name need not contain it; `hitSlop` makes it pressable */}
      <PressableScale
        {...button}
        accessibilityRole="button"
        hitSlop={{ top: 28, right: 4, bottom: 4, left: 4 }}
        className="aspect-square w-full max-w-[40px] items-center justify-center rounded-full"
        // a selected day has a ring, even if nothing is open
        style={[{ backgroundColor: fill }, (isActive || !isInPast) && { borderWidth: 2, borderColor: ring }]}
      >
        {/* no contrast check for the selected day: brands choose both of its colours */}
        <ZuText component="VenueHoursScreen" element={element} text={date} on={isFilled ? undefined : fill} maxFontSizeMultiplier={1.3} />
      </PressableScale>
    </View>
  )
}
