import { useZuBrand } from '@core/brand/brand'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { InlineError } from '@core/ui/InlineError'
import { LoadingState } from '@core/ui/LoadingState'
import { isApplinkUrl } from '@core/ui/navigation/applinkUrl'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { alert } from '@device/alert'
import { openExternal } from '@device/external'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { InfoScreenElement } from './InfoScreenElement'
import { fetchInfoDataAsync, type InfoItem, selectInfoModules, selectIsInfoPending } from './info'

/** A list of links for the venue: web pages, phone numbers and screens of the app. */
export function InfoScreen() {
  const dispatch = useAppDispatcher()
  const items = useInfoItems()
  const isPending = useAppSelector(selectIsInfoPending)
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
          <InfoScreenElement key={index} {...item} onPress={(url) => open(item, url)} />
        ))}
      </ScrollView>
    )
  }
  return (
    <View className="flex-1 bg-canvas">
      {isPending && isConnected !== false ? (
        <LoadingState coveredHeight={bottomOffset} />
      ) : (
        <View className="p-4">
          <InlineError text={{ component: 'InfoScreen', element: 'errorText', textId: 'ErrorOccurredTryLater' }} />
        </View>
      )}
    </View>
  )
}

type InfoOverrides = { fallbackItems?: InfoItem[] }

/** The rows from the platform, or the brand's own if there are none. */
function useInfoItems(): InfoItem[] {
  const modules = useAppSelector(selectInfoModules)
  const { overrides } = useZuBrand()
  const { fallbackItems = [] } = (overrides?.infoScreen ?? {}) as InfoOverrides
  return modules?.length ? modules : fallbackItems
}

/** Shows the phone number instead if the device cannot call, such as a desktop computer. */
async function openOutsideApp(label: string, url: string) {
  if (!(await openExternal(url))) alert(label, url.replace(/^tel:/, ''))
}

function useOpenInfo() {
  const navigation = useNavigation()
  const handleDeepLink = useHandleDeepLink()
  const { isConnected } = useInternetAvailability()
  return ({ id, label }: InfoItem, url?: string) => {
    if (id === 'info_about') return navigation.navigate('AboutTheAppScreen')
    if (!url) return
    // also matches web pages such as "https://hotel.example", which then open outside the app
    if (!isApplinkUrl(url) && url.includes('tel')) return openOutsideApp(label, url)
    if (!isApplinkUrl(url) && isConnected === false) {
      return alert('You Are Offline', 'Please Connect to the internet and Try Again')
    }
    handleDeepLink(url, undefined, { externalUrlMode: 'infoWebview', title: label })
  }
}
