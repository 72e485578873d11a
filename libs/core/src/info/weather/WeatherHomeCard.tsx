import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { selectAppFeatures } from '@core/state/store/app'
import { hasFeature } from '@core/state/store/features'
import { useAppSelector } from '@core/state/store/store'
import { PaginatedDots } from '@core/ui/PaginatedDots'
import { ZuText } from '@core/ui/ZuText'
import { selectWeatherDetailsConfig } from '@core/venues/venueDetails'
import { useNow } from '@events/times/now'
import { Hills } from '@widgets/Hills'
import { SnapRow } from '@widgets/SnapRow'
import { type PropsWithChildren, type ReactNode, useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { selectConditionsData } from '../conditions'
import { MountainReport } from './MountainReport'
import { useOpenMountainPage } from './useOpenMountainPage'
import { useUpdateConditionsData } from './useUpdateConditionsData'
import { useWeatherLook, type WeatherLook } from './useWeatherLook'
import { WeatherPage } from './WeatherPage'
import { convertEpochToDayAndTimeString } from './weatherTexts'

type WeatherHomeCardProps = {
  testID?: string
  isDark?: boolean
  backgroundColour?: string
  /** adds a page with the snow report */
  showMountainReport?: boolean
}

/** Home card with the weather on the mountain and, optionally, the snow report. */
export function WeatherHomeCard({ testID, isDark = false, backgroundColour, showMountainReport = false }: WeatherHomeCardProps) {
  const { width } = useWindowDimensions()
  const look = useWeatherLook(isDark, backgroundColour)
  const { weatherUrl, escapeUrl } = useAppSelector(selectWeatherDetailsConfig) ?? {}
  const openPage = useOpenMountainPage('WeatherDetailsScreen', 'Please Connect to the Internet and Try Again')
  const { isConnected, recheckConnection } = useInternetAvailability()
  useUpdateConditionsData(isConnected, hasFeature('WEATHER', useAppSelector(selectAppFeatures)), recheckConnection)

  const open = () => openPage(weatherUrl, escapeUrl)
  const weather = (
    <View style={{ width }}>
      <WeatherPage isDark={isDark} look={look} onPress={open} />
    </View>
  )
  return (
    <View testID={testID} className="py-4" style={{ backgroundColor: look.surface }}>
      {isDark && <Hills colour="#FFFFFF" height={96} />}
      {showMountainReport ? (
        <WithReport look={look} report={<MountainReport isDark={isDark} backgroundColour={backgroundColour} onPress={open} />}>
          {weather}
        </WithReport>
      ) : (
        weather
      )}
    </View>
  )
}

/** Two pages: the weather, which is passed as the child, and the snow report. */
function WithReport({ look, report, children }: PropsWithChildren<{ look: WeatherLook; report: ReactNode }>) {
  const { width } = useWindowDimensions()
  const [page, setPage] = useState(0)
  return (
    <>
      <SnapRow pageWidth={width} onPageChange={setPage}>
        {children}
        <View style={{ width }}>{report}</View>
      </SnapRow>
      <ReportDate isShown={page === 1} textComponent={look.textComponent} surface={look.surface} />
      <View className="h-5 justify-center">
        <PaginatedDots data={['weather', 'mountainReport']} currentIndex={page} activeDotColour={look.accent} />
      </View>
    </>
  )
}

/** When the snow report was last updated. Keeps its space while it is hidden. */
function ReportDate({ isShown, textComponent, surface }: { isShown: boolean; textComponent: string; surface: string }) {
  const report = useAppSelector(selectConditionsData)?.snowConditions.snowReport
  const lastUpdate = typeof report === 'object' && report.lastUpdate ? new Date(report.lastUpdate).getTime() : 0
  const time = convertEpochToDayAndTimeString(lastUpdate, useNow().getTime())
  return (
    <View className="min-h-4 items-center" aria-hidden={!isShown} style={{ opacity: isShown ? 1 : 0 }}>
      {time && <ZuText component={textComponent} element="lastUpdated" text={`Last updated: ${time}`} on={surface} />}
    </View>
  )
}
