import type { ContentRecord } from '@clients/content'
import { useResolveText } from '@core/brand/texts'
import { View } from 'react-native'
import { VenueHoursItem } from './VenueHoursItem'

type VenueHoursRowsProps = {
  hours: ContentRecord<'EventHoursDto'>[]
  isDark?: boolean
  tintColour?: string
  /** colour of the lines between the rows */
  line?: string
}

/** The opening hours of one day, or "Closed" if the list is empty. */
export function VenueHoursRows({ hours, line, ...look }: VenueHoursRowsProps) {
  const resolveText = useResolveText()
  const rows = hours.length > 0 ? hours : [{ label: resolveText('Closed') }]
  return rows.map((hour, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat, and rows keep their icons when the day changes
    <View key={index} className="grow justify-center" style={line && index > 0 ? { borderTopWidth: 1, borderColor: line } : undefined}>
      <VenueHoursItem hour={hour} {...look} />
    </View>
  ))
}
