import { useAppSelector, useAppStore } from '@core/state/store'
import { selectVenueId } from '@core/state/venueSelection'
import { showRoot } from '@core/ui/navigationRef'
import { useLayoutEffect, useRef } from 'react'
import { leaveVenue } from './leaveVenue'
import { TabNavigator } from './TabNavigator'

/** The tabs of one venue. Those of another begin anew, each at its first screen. */
export function MainTabsScreen() {
  const store = useAppStore()
  const venueId = useAppSelector(selectVenueId)
  const ownVenueId = useRef(venueId)

  // who changes the venue to lead somewhere in it brings new tabs in the same breath: then these are gone by now
  useLayoutEffect(() => {
    if (!venueId) return
    if (ownVenueId.current && ownVenueId.current !== venueId) showRoot('MainTabs')
    ownVenueId.current ??= venueId
  }, [venueId])

  return <TabNavigator onHomePress={() => leaveVenue(store)} />
}
