import { selectVenueId } from '@core/state/content/venueSelection'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { replaceRoot } from '@core/ui/navigation/navigationRef'
import { canLeaveVenue, leaveVenue } from '@core/venues/leaveVenue'
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { TabNavigator } from './TabNavigator'

/** The tabs of one venue. Another venue gets new tabs, which start at their first screens. */
export function MainTabsScreen() {
  const store = useAppStore()
  const navigation = useNavigation()
  const venueId = useAppSelector(selectVenueId)
  const [ownVenueId] = useState(venueId)

  // Opens new tabs if another venue has been selected without navigation. Links and messages open new tabs themselves, which unmounts these
  // first. If no venue is selected any more, `useRootNavigation` opens the venue selection.
  // `navigationRef` does not work here: it is empty while the navigation container re-renders with the new venue's colours.
  useLayoutEffect(() => {
    if (venueId !== ownVenueId && canLeaveVenue(store.getState())) navigation.reset({ index: 0, routes: [{ name: 'MainTabs' }] })
  }, [store, navigation, venueId, ownVenueId])

  function leave() {
    // a link may have opened the tabs without a venue
    if (!leaveVenue(store) && !venueId) replaceRoot('BrandStack')
  }
  return <TabNavigator onHomePress={leave} />
}
