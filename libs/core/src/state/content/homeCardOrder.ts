import type { RootState } from '@core/frame/start/createAppStore'
import { selectAppId, selectBrandVenueId } from '@core/state/store/app'
import { selectMinute } from '@core/state/time/selectMinute'
import { isVenueScheduleActive } from '@core/state/time/venueSchedule'
import type { VenueState } from '@core/venues/venue'
import { createSelector } from '@reduxjs/toolkit'
import type { VenueLevelConfig } from './cmsDocument'
import { selectActiveVenueId, selectAvailableVenues, type VenueDescriptor } from './venueSelection'

const selectHomeScreenOrder = (state: RootState) => state.dynamicConfig.homeScreenOrder
const selectVenueLevelConfigs = (state: RootState) => state.dynamicConfig.venueLevelConfigs
const selectVenueRecords = (state: RootState) => state.venue.venueDataMap

/** Parks always count as open. Only event venues have an opening period. */
function isVenueCurrentlyOpen(
  id: string,
  availableVenues: VenueDescriptor[],
  configs: VenueLevelConfig[] | undefined,
  records: VenueState['venueDataMap'],
): boolean {
  if (!availableVenues.find(({ venueId }) => venueId === id)?.isVirtual) return true
  const config = configs?.find(({ venueId }) => venueId === id)
  return isVenueScheduleActive(config, records[id]?.venueResponse?.timeZone)
}

/** Depends on the current time, so call it when the guest opens the venue, not when the screen renders. */
export const selectIsVenueBlockedBySchedule = (state: RootState, id?: string): boolean =>
  id ? !isVenueCurrentlyOpen(id, selectAvailableVenues(state), selectVenueLevelConfigs(state), selectVenueRecords(state)) : false

/** Selects the home cards in their order, without those of closed venues. */
const selectCardOrderSorted = (selectId: (state: RootState) => string) =>
  createSelector(
    [selectHomeScreenOrder, selectId, selectAvailableVenues, selectVenueLevelConfigs, selectVenueRecords, selectMinute],
    (order, id, venues, configs, records) =>
      order
        ?.find(({ venueId }) => venueId === id)
        ?.cards?.filter(({ venue_id }) => !venue_id?.id || isVenueCurrentlyOpen(venue_id.id, venues, configs, records))
        .sort((one, other) => (one.sort ?? 0) - (other.sort ?? 0)),
  )

export const selectCurrentVenueCardOrderSorted = selectCardOrderSorted(selectActiveVenueId)
export const selectBrandVenueCardOrderSorted = selectCardOrderSorted((state) => selectBrandVenueId(state) ?? selectAppId(state))
