import { selectRawAuthToken } from '@core/state/session/auth'
import { useAppSelector } from '@core/state/store/store'
import { isTimestampExpired } from '@core/state/time/dataAge'
import { HomeCardHeader } from '@core/ui/HomeCardHeader'
import { ZuText } from '@core/ui/ZuText'
import { selectMountainStatusDetailsConfig, selectMountainStatusOrder } from '@core/venues/venueDetails'
import { useNow } from '@events/times/now'
import { Hills } from '@widgets/Hills'
import { Pressable } from '@widgets/Pressable'
import { CableCarIcon } from 'phosphor-react-native/src/icons/CableCar'
import { CampfireIcon } from 'phosphor-react-native/src/icons/Campfire'
import { PathIcon } from 'phosphor-react-native/src/icons/Path'
import { View } from 'react-native'
import { selectIsFetchWeatherError, selectLastFetched, selectLiftsTrailsActivitiesData } from '../conditions'
import { buildMountainStatusURL } from './buildMountainStatusURL'
import { MountainStatusItem } from './MountainStatusItem'
import { useOpenMountainPage } from './useOpenMountainPage'
import { useWeatherLook } from './useWeatherLook'

type MountainStatusCardProps = {
  testID?: string
  isDark?: boolean
  backgroundColour?: string
  iconColour?: string
  iconBackgroundColour?: string
}

const categories = {
  lifts: { label: 'Lifts', counts: 'liftsInformation', Icon: CableCarIcon },
  trails: { label: 'Trails', counts: 'trailsInformation', Icon: PathIcon },
  activities: { label: 'Activities', counts: 'activitiesInformation', Icon: CampfireIcon },
} as const

const isCategory = (key: string): key is keyof typeof categories => Object.hasOwn(categories, key)

/** Home card with the number of open lifts, trails and activities. */
export function MountainStatusCard({ testID, isDark = false, backgroundColour, ...iconLook }: MountainStatusCardProps) {
  const { surface, tint } = useWeatherLook(isDark, backgroundColour)
  const open = useOpenStatus()
  const component = isDark ? 'MountainStatusDark' : 'MountainStatus'
  const counts = useAppSelector(selectLiftsTrailsActivitiesData)
  const order = useAppSelector(selectMountainStatusOrder) ?? Object.keys(categories)
  const hasFailed = useAppSelector(selectIsFetchWeatherError)
  const lastFetched = useAppSelector(selectLastFetched)
  const now = useNow().getTime()
  const isOld = Boolean(lastFetched) && isTimestampExpired(lastFetched, undefined, now)

  return (
    <Pressable
      testID={testID}
      accessible={false}
      focusable={false}
      onPress={() => open()}
      className="gap-3 py-4"
      style={{ backgroundColor: surface }}
    >
      {isDark && <Hills colour="#FFFFFF" height={96} />}
      <HomeCardHeader
        textId="MountainStatus"
        element={isDark ? 'homeCardHeaderDark' : 'homeCardHeader'}
        tintColour={tint}
        on={surface}
        onPress={() => open()}
      />
      {hasFailed ? (
        <View className="px-4">
          <ZuText component={component} element="errorText" textId="DataUnavailable" on={surface} />
        </View>
      ) : (
        <>
          <View className="flex-row px-4">
            {order.filter(isCategory).map((key) => {
              const { label, counts: name, Icon } = categories[key]
              const count = counts?.[name]
              return count?.total ? (
                <MountainStatusItem
                  key={key}
                  {...count}
                  {...iconLook}
                  label={label}
                  Icon={Icon}
                  isDark={isDark}
                  surface={surface}
                  backgroundColour={backgroundColour}
                  onPress={() => open(key)}
                />
              ) : null
            })}
          </View>
          {isOld && lastFetched && (
            <View className="items-center px-4">
              <ZuText component={component} element="lastUpdated" text={`Last updated: ${formatDateTime(lastFetched)}`} on={surface} />
            </View>
          )}
        </>
      )}
    </Pressable>
  )
}

const formatDateTime = (time: number) => `${new Date(time).toLocaleDateString()} ${new Date(time).toLocaleTimeString()}`

/** Opens the status page. Its URL contains the guest's access token and the pressed category. */
function useOpenStatus() {
  const { statusUrl, escapeUrl } = useAppSelector(selectMountainStatusDetailsConfig) ?? {}
  const accessToken = useAppSelector(selectRawAuthToken)?.accessToken
  const openPage = useOpenMountainPage('MountainStatusDetailsScreen', 'Please Connect to the Internet and try again')
  return (selected?: string) => openPage(statusUrl && buildMountainStatusURL(statusUrl, accessToken, selected), escapeUrl)
}
