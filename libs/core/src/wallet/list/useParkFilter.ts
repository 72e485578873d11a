import { getTranslation } from '@core/brand/defaultLocales'
import { selectAvailableVenues, selectVenueId } from '@core/state/content/venueSelection'
import { selectAppId, selectMirVEnabled, selectSystemOfRecord } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { TicketingSystem } from '@core/state/store/ticketingSystem'
import { isVenueFastTrackEnabled } from '@core/venues/venueSettings'
import { useState } from 'react'
import { resolveWalletPlaceIds } from '../resolveWalletPlaceIds'

/** The parks whose tickets the wallet shows. Only one ticketing system has the filter: the others do not say where tickets are valid. */
export function useParkFilter() {
  const showParkFilter = useAppSelector(selectSystemOfRecord) === TicketingSystem.Brevant
  const venueId = useAppSelector(selectVenueId)
  const venues = useAppSelector(selectAvailableVenues)
  const appId = useAppSelector(selectAppId)
  const isQueueFeatureEnabled = useAppSelector(selectMirVEnabled)
  const [selectedSites, setSelectedSites] = useState(showParkFilter && venueId ? [venueId] : [])

  const toggleSite = (id: string) =>
    setSelectedSites((sites) => (sites.includes(id) ? sites.filter((site) => site !== id) : [...sites, id]))
  const [firstSite = ''] = selectedSites
  const firstSiteName = venues.find((venue) => venue.venueId === firstSite)?.name ?? firstSite

  return {
    showParkFilter,
    selectedSites,
    toggleSite,
    clearSites: () => setSelectedSites([]),
    sitesOf(onlyQueueParks: boolean) {
      const offered = onlyQueueParks ? venues.filter((venue) => isQueueFeatureEnabled && isVenueFastTrackEnabled(venue, venues)) : venues
      return showParkFilter ? offered.map(({ venueId: id, name }) => ({ id, name })) : []
    },
    placeIds: showParkFilter ? resolveWalletPlaceIds(venues, selectedSites, appId) : undefined,
    summaryOf(isFilterApplied: boolean) {
      const count = selectedSites.length
      if (!isFilterApplied || !count) return getTranslation('AllParks') ?? ''
      return count === 1 ? firstSiteName : `${count} ${getTranslation('Parks')}`
    },
  }
}
