import { useZuActivePalette } from '@core/brand/palettes'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppSelector } from '@core/state/store/store'
import { InlineError } from '@core/ui/InlineError'
import { OfflineState } from '@core/ui/OfflineState'
import { ZuText } from '@core/ui/ZuText'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'
import { selectAreHoursPending } from './venueHours'

/** Replaces missing opening hours: a spinner while they load, else an error. Offline, it says so. */
export function NoVenueHours({ isDark = false }: { isDark?: boolean }) {
  const { isConnected } = useInternetAvailability()
  const isPending = useAppSelector(selectAreHoursPending)
  const { primary, canvas } = useZuActivePalette()
  const text = { component: isDark ? 'VenueHoursDark' : 'VenueHours', textId: 'VenueHoursUnavailable' }

  if (isConnected === false) return <OfflineState text={{ ...text, element: 'labelText' }} />
  return (
    <View className={`min-h-[88px] justify-center ${isPending ? 'items-center' : ''}`}>
      {isPending && <Loader colour={isDark ? canvas : primary} />}
      {!isPending && !isDark && <InlineError text={{ ...text, element: 'errorText' }} />}
      {!isPending && isDark && <ZuText {...text} element="errorText" />}
    </View>
  )
}
