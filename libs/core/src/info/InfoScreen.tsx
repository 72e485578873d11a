import { useZuBrand } from '@core/brand/brand'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { FailedState } from '@core/ui/FailedState'
import { LoadingState } from '@core/ui/LoadingState'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { isApplinkUrl } from '@core/ui/ways/applinkUrl'
import { useHandleDeepLink } from '@core/ui/ways/useHandleDeepLink'
import { alert } from '@device/alert'
import { openOutside } from '@device/outside'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { InfoScreenElement } from './InfoScreenElement'
import { fetchInfoDataAsync, type InfoItem, selectInfoModules, selectIsInfoAwaited } from './info'

/** What is good to know of a venue: pages, telephone numbers, places in the app. */
export function InfoScreen() {
  const dispatch = useAppDispatcher()
  const items = useInfoItems()
  const isAwaited = useAppSelector(selectIsInfoAwaited)
  const open = useOpenInfo()
  const { isConnected } = useInternetAvailability()
  const { bottomOffset } = useFloatingTabBarBottomOffset()

  useEffect(() => {
    dispatch(fetchInfoDataAsync())
  }, [dispatch])

  if (items.length) {
    return (
      <ScrollView className="flex-1 bg-canvas" contentContainerStyle={{ paddingBottom: bottomOffset + 16 }}>
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: separators share an id, and rows have no state
          <InfoScreenElement key={index} {...item} onPress={(address) => open(item, address)} />
        ))}
      </ScrollView>
    )
  }
  return (
    <View className="flex-1 bg-canvas">
      {isAwaited && isConnected !== false ? (
        <LoadingState covered={bottomOffset} />
      ) : (
        <View className="p-4">
          <FailedState text={{ component: 'InfoScreen', element: 'errorText', textId: 'ErrorOccurredTryLater' }} />
        </View>
      )}
    </View>
  )
}

type InfoOverrides = { fallbackItems?: InfoItem[] }

/** The platform's rows, or the brand's own where it has none. */
function useInfoItems(): InfoItem[] {
  const modules = useAppSelector(selectInfoModules)
  const { overrides } = useZuBrand()
  const { fallbackItems = [] } = (overrides?.infoScreen ?? {}) as InfoOverrides
  return modules?.length ? modules : fallbackItems
}

/** A browser on a desk cannot call: there the number has to be read. */
async function leaveApp(label: string, address: string) {
  if (!(await openOutside(address))) alert(label, address.replace(/^tel:/, ''))
}

function useOpenInfo() {
  const navigation = useNavigation()
  const handleDeepLink = useHandleDeepLink()
  const { isConnected } = useInternetAvailability()
  return ({ id, label }: InfoItem, address?: string) => {
    if (id === 'info_about') return navigation.navigate('AboutTheAppScreen')
    if (!address) return
    // a page such as "https://hotel.example" opens outside as well
    if (!isApplinkUrl(address) && address.includes('tel')) return leaveApp(label, address)
    if (!isApplinkUrl(address) && isConnected === false) {
      return alert('You Are Offline', 'Please Connect to the internet and Try Again')
    }
    handleDeepLink(address, undefined, { externalUrlMode: 'infoWebview', title: label })
  }
}
