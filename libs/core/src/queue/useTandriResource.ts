import type { RootState } from '@core/frame/start/createAppStore'
import { selectVenueId } from '@core/state/content/venueSelection'
import { useAppSelector } from '@core/state/store/store'
import { resourceName, selectTandriEntitlementsForVenue, selectTandriReservationsForVenue, selectTandriRootForVenue } from './tandri'
import { fetchReservationsAsync, fetchTandriEntitlementsAsync, fetchTandriRootAsync } from './tandriActions'
import type { Expiry } from './tandriResources'
import { useTandriTimeout } from './useTandriTimeout'

/** Defaults to the selected venue. Returns stored data immediately, even if `enabled` is false and nothing is fetched. */
function useTandriResource<Resource extends Expiry>(
  select: (state: RootState, venueId?: string) => Resource | undefined,
  fetch: typeof fetchTandriRootAsync | typeof fetchTandriEntitlementsAsync | typeof fetchReservationsAsync,
  venueId: string | undefined,
  enabled: boolean,
): Resource | undefined {
  const selectedId = useAppSelector(selectVenueId)
  const id = venueId ?? selectedId
  const resource = useAppSelector((state) => select(state, id))
  useTandriTimeout(enabled && id ? resourceName(fetch.typePrefix, id) : undefined, resource, () => fetch({ venueId: id }))
  return resource
}

export const useTandriRoot = (venueId?: string, enabled = true) =>
  useTandriResource(selectTandriRootForVenue, fetchTandriRootAsync, venueId, enabled)

export const useTandriEntitlements = (venueId?: string, enabled = true) =>
  useTandriResource(selectTandriEntitlementsForVenue, fetchTandriEntitlementsAsync, venueId, enabled)

export const useTandriReservations = (venueId?: string, enabled = true) =>
  useTandriResource(selectTandriReservationsForVenue, fetchReservationsAsync, venueId, enabled)
