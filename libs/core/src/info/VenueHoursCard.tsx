import type { ContentRecord } from '@clients/content'
import { atOpacity } from '@core/brand/colours'
import { useZuActivePalette } from '@core/brand/palettes'
import { constructPaginatedArray } from '@core/state/time/constructPaginatedArray'
import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { HomeCardHeader } from '@core/ui/HomeCardHeader'
import { PaginatedDots } from '@core/ui/PaginatedDots'
import { panelStyle } from '@core/ui/panelStyle'
import { useHomeCardColours } from '@core/ui/useHomeCardColours'
import { useNavigation } from '@react-navigation/native'
import { PressableScale } from '@widgets/PressableScale'
import { SnapRow } from '@widgets/SnapRow'
import { useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { NoVenueHours } from './NoVenueHours'
import { VenueHoursRows } from './VenueHoursRows'
import { selectTodayHours } from './venueHours'

type VenueHoursCardProps = {
  testID?: string
  isDark?: boolean
  colours?: { colourCard?: string; colourLink?: string; colourAccent?: string }
}

const ROWS_PER_PAGE = 3
/** height of three rows with the lines between them */
const PANEL_HEIGHT = 134
const margin = 16

/** Home card with today's opening hours, one row for each part of the venue. */
export function VenueHoursCard({ testID, isDark = false, colours }: VenueHoursCardProps) {
  const navigation = useNavigation()
  const { width } = useWindowDimensions()
  const hours = useTimedSelector(selectTodayHours)
  const [page, setPage] = useState(0)
  // reserves the height, so that the content below does not move when the hours arrive
  const [reservedHeight] = useState(hours ? undefined : PANEL_HEIGHT)
  const { surface, tint, accent } = useHomeCardColours(isDark, colours)

  const isPaged = hours && hours.length > ROWS_PER_PAGE
  const pages = isPaged ? constructPaginatedArray(hours, hours.length / ROWS_PER_PAGE, ROWS_PER_PAGE) : hours && [hours]
  const open = () => navigation.navigate('VenueHoursScreen')
  return (
    <View testID={testID} className="pt-4" style={{ backgroundColor: surface }}>
      <HomeCardHeader textId="Hours" element={isDark ? 'homeCardHeaderDark' : 'homeCardHeader'} tintColour={tint} onPress={open} />
      {pages ? (
        <SnapRow pageWidth={width - 2 * margin} gap={8} inset={margin} onPageChange={setPage}>
          {pages.map((rows, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: pages have no other id
            <Panel key={index} rows={rows} surface={surface} isDark={isDark} minHeight={reservedHeight} onPress={open} />
          ))}
        </SnapRow>
      ) : (
        <View className="justify-center px-4" style={{ minHeight: reservedHeight, marginTop: 4, marginBottom: 24 }}>
          <NoVenueHours isDark={isDark} />
        </View>
      )}
      {(isPaged || reservedHeight) && (
        <View style={{ height: 20, marginTop: -16, marginBottom: 16 }}>
          {isPaged && <PaginatedDots data={pages ?? []} currentIndex={page} activeDotColour={accent} />}
        </View>
      )}
    </View>
  )
}

type PanelProps = { rows: ContentRecord<'EventHoursDto'>[]; surface: string; isDark: boolean; minHeight?: number; onPress: () => void }

function Panel({ rows, surface, isDark, minHeight, onPress }: PanelProps) {
  const { primary, textPrimary } = useZuActivePalette()
  const line = atOpacity(isDark ? '#FFFFFF' : textPrimary, 0.08)
  return (
    // `SnapRow` clips its pages: the padding leaves space for the shadow
    <View className="grow pb-6 pt-1">
      <PressableScale
        accessibilityRole="button"
        pressedOpacity={0.9}
        onPress={onPress}
        className="grow rounded-2xl px-4"
        style={[panelStyle(surface, primary), { minHeight }]}
      >
        <VenueHoursRows hours={rows} isDark={isDark} line={line} />
      </PressableScale>
    </View>
  )
}
