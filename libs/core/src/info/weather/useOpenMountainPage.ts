import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { alert } from '@device/alert'
import { useNavigation } from '@react-navigation/native'

/** Returns a function that opens a page of the platform's web apps, if the venue has one. Offline, it shows `offlineText` instead. */
export function useOpenMountainPage(screen: 'WeatherDetailsScreen' | 'MountainStatusDetailsScreen', offlineText: string) {
  const navigation = useNavigation()
  const { isConnected } = useInternetAvailability()
  return (url?: string, escapeUrl?: string) => {
    if (!isConnected) return alert('You are Offline', offlineText)
    if (!url) return
    navigation.navigate(screen, {
      url,
      escapeUrl,
      headerMode: 'noneSafeArea',
      presentationMode: 'slideOverRightToLeftFull',
      userAgent: 'ZU-2.0.0',
    })
  }
}
