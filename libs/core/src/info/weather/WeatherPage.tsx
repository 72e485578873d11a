import { withZuComponentOverrides } from '@core/brand/components'
import { filled } from '@core/brand/Icons'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppSelector } from '@core/state/store/store'
import { getSpeedUnit, getTemperatureUnit, getUsesMetric } from '@core/state/time/regionalSettings'
import { HomeCardHeader } from '@core/ui/HomeCardHeader'
import { ZuText } from '@core/ui/ZuText'
import { useNow } from '@events/times/now'
import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { ArrowUpRightIcon } from 'phosphor-react-native/src/icons/ArrowUpRight'
import { CloudSlashIcon } from 'phosphor-react-native/src/icons/CloudSlash'
import { MountainsIcon } from 'phosphor-react-native/src/icons/Mountains'
import { SnowflakeIcon } from 'phosphor-react-native/src/icons/Snowflake'
import { WindIcon } from 'phosphor-react-native/src/icons/Wind'
import { View } from 'react-native'
import { selectAreConditionsPending, selectConditionsData, selectLastFetched } from '../conditions'
import type { ConditionsData } from './formatConditionsData'
import { InfoTextCondition } from './InfoTextCondition'
import { LargeTextCondition } from './LargeTextCondition'
import type { WeatherLook } from './useWeatherLook'
import {
  convertEpochToDayAndTimeString,
  get24HourSnowfall,
  getFiveDaySnowfall,
  getHighLowTempString,
  getSnowRangeText,
  getTemperatureString,
  getWindDir,
  getWindSpeedString,
} from './weatherTexts'

const Wind = withZuComponentOverrides(WindIcon, { weight: 'bold' })
const Snow = withZuComponentOverrides(SnowflakeIcon, { weight: 'bold' })
const Depth = filled(MountainsIcon)

type WeatherPageProps = { isDark: boolean; look: WeatherLook; onPress: () => void }

export function WeatherPage({ isDark, look, onPress }: WeatherPageProps) {
  const data = useAppSelector(selectConditionsData)
  const lastFetched = useAppSelector(selectLastFetched)
  return (
    <View>
      <HomeCardHeader
        textId="Weather"
        element="weatherCardHeader"
        tintColour={look.tint}
        on={look.surface}
        lastUpdated={convertEpochToDayAndTimeString(lastFetched, useNow().getTime())}
        onPress={onPress}
      />
      {data ? (
        <PressableScale accessibilityRole="button" pressedOpacity={0.9} onPress={onPress} className="gap-4 px-4 py-2">
          <Conditions data={data} isDark={isDark} look={look} />
        </PressableScale>
      ) : (
        <NoConditions look={look} />
      )}
    </View>
  )
}

function Conditions({ data, isDark, look }: { data: ConditionsData; isDark: boolean; look: WeatherLook }) {
  const usesMetric = getUsesMetric()
  // a phone may use metric units and still °F
  const isCelsius = (getTemperatureUnit() ?? (usesMetric ? 'celsius' : 'fahrenheit')) === 'celsius'
  const length = usesMetric ? 'cm' : '”'
  const shared = { isDark, colourIcon: look.icon, surface: look.surface }
  return (
    <>
      <View className="flex-row flex-wrap justify-between gap-2">
        <LargeTextCondition
          {...shared}
          mainText={getTemperatureString(isCelsius, data)}
          mainTextUnit={isCelsius ? '°C' : '°F'}
          subText={getHighLowTempString(isCelsius, data)}
          iconUrl={data.currentConditions.skies.iconPng}
        />
        <LargeTextCondition
          {...shared}
          mainText={getWindSpeedString(usesMetric, data)}
          mainTextUnit={getSpeedUnit()}
          subText={getWindDir(data)}
          Icon={Wind}
          DirectionIcon={ArrowUpRightIcon}
        />
      </View>
      <View className="flex-row flex-wrap justify-between gap-2">
        <InfoTextCondition {...shared} infoList={get24HourSnowfall(usesMetric, data)} Icon={Snow} />
        <LargeTextCondition
          {...shared}
          size="medium"
          mainText={getSnowRangeText(usesMetric, data)}
          mainTextUnit={length}
          subText="Base Depth"
          Icon={Depth}
        />
        <LargeTextCondition
          {...shared}
          size="medium"
          mainText={getFiveDaySnowfall(usesMetric, data)}
          mainTextUnit={length}
          subText="Last 5 Days"
        />
      </View>
    </>
  )
}

/** As high as the conditions, so that the layout does not jump when they arrive. */
function NoConditions({ look: { surface, icon, textComponent } }: { look: WeatherLook }) {
  const { isConnected } = useInternetAvailability()
  const isPending = useAppSelector(selectAreConditionsPending)
  const text = { component: textComponent, on: surface, style: { textAlign: 'center' } } as const
  if (isPending && isConnected !== false) {
    return (
      <View className="min-h-[156px] items-center justify-center">
        <Loader colour={icon} />
      </View>
    )
  }
  return (
    <View className="min-h-[156px] items-center justify-center gap-2 px-8">
      <CloudSlashIcon size={24} color={icon} />
      <ZuText {...text} element="offlineMessageTitle" textId={isConnected ? 'WeatherDataUnavailable' : 'WeatherUnavailable'} />
      {!isConnected && <ZuText {...text} element="offlineMessageDesc" textId="PleaseConnect" />}
    </View>
  )
}
