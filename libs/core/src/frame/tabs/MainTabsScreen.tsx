import { selectVenueId } from '@core/state/content/venueSelection'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { showRoot } from '@core/ui/navigation/navigationRef'
import { canLeaveVenue, leaveVenue } from '@core/venues/leaveVenue'
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { TabNavigator } from './TabNavigator'

/** The tabs of one venue. Those of another begin anew, each at its first screen. */
export function MainTabsScreen() {
  const store = useAppStore()
  const navigation = useNavigation()
  const venueId = useAppSelector(selectVenueId)
  const [ownVenueId] = useState(venueId)

  // who changes the venue to lead somewhere in it brings new tabs in the same breath: then these are gone by now.
  // `navigationRef` would not do here: it is empty while the new venue's colours redraw the container.
  useLayoutEffect(() => {
    if (venueId !== ownVenueId && canLeaveVenue(store.getState())) navigation.reset({ index: 0, routes: [{ name: 'MainTabs' }] })
  }, [store, navigation, venueId, ownVenueId])

  function leave() {
    // a link may have opened the tabs above all venues
    if (!leaveVenue(store) && !venueId) showRoot('BrandStack')
  }
  return <TabNavigator onHomePress={leave} />
}
