import type { ContentRecord } from '@clients/content'
import { useResolveText } from '@core/brand/texts'
import { View } from 'react-native'
import { VenueHoursItem } from './VenueHoursItem'

type VenueHoursRowsProps = {
  hours: ContentRecord<'EventHoursDto'>[]
  isDark?: boolean
  tintColour?: string
  /** colour of the lines between them */
  line?: string
}

/** The hours of one day. On one without any, all is closed. */
export function VenueHoursRows({ hours, line, ...look }: VenueHoursRowsProps) {
  const resolveText = useResolveText()
  const rows = hours.length > 0 ? hours : [{ label: resolveText('Closed') }]
  return rows.map((hour, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a label may come twice, and a row keeps its icon when the day changes
    <View key={index} className="grow justify-center" style={line && index > 0 ? { borderTopWidth: 1, borderColor: line } : undefined}>
      <VenueHoursItem hour={hour} {...look} />
    </View>
  ))
}
