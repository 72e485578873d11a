import { useAppStore } from '@core/state/store/store'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { leaveVenue } from '@core/venues/leaveVenue'
import { useEffect } from 'react'
import { BackHandler } from 'react-native'

/** Makes Android's back button open the venue selection from a venue's first screen, instead of leaving the app. */
export function useBackNavigation() {
  const store = useAppStore()
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => !navigationRef.canGoBack() && leaveVenue(store))
    return () => subscription.remove()
  }, [store])
}
