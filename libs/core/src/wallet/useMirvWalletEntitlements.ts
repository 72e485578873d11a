import { useVenuePresence } from '@core/location/useVenuePresence'
import type { TandriEntitlement, TandriReservation, TandriRoot } from '@core/queue/tandriResources'
import { useTandriEntitlements, useTandriReservations, useTandriRoot } from '@core/queue/useTandriResource'
import { selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import { selectMirVEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { isVenueFastTrackEnabled } from '@core/venues/venueSettings'
import { selectValidEntitlements } from './entitlement'
import {
  activatedTandriEntitlementIds,
  liveTandriOneshotReservations,
  tandriEntitlementToWalletRecord,
  tandriOneshotToWalletRecord,
  tandriSessionToWalletRecord,
} from './tandriRows'
import type { WalletRecord } from './walletRecord'

/** The venue that the guest is in has a virtual queue. */
export const useVenueFastTrackEnabled = () =>
  useAppSelector((state) => selectMirVEnabled(state) && isVenueFastTrackEnabled(selectSelectedVenue(state), selectAvailableVenues(state)))

/** Above all venues the wallet offers what any of them has. */
export function useEntitlementsTabEnabled(): boolean {
  const isOfVenue = useVenueFastTrackEnabled()
  const isAboveAll = useAppSelector((state) => selectMirVEnabled(state) && !selectSelectedVenue(state))
  return isOfVenue || isAboveAll
}

type Queue = { passes?: TandriEntitlement[]; reservations?: TandriReservation[]; session?: TandriRoot['data'] }

/** A pass that both services know is shown as the entitlement service has it. The session has a row only where no activated pass has. */
function withQueueRows(records: WalletRecord[], { passes = [], reservations, session }: Queue): WalletRecord[] {
  const known = new Set(records.map(({ id }) => id))
  const ownPasses = passes.filter(({ data }) => !known.has(data.id)).map(({ data }) => tandriEntitlementToWalletRecord(data))
  const listed = [...records, ...ownPasses]
  const activated = activatedTandriEntitlementIds(passes)
  const sessionRow = session && tandriSessionToWalletRecord(session)
  return [
    ...listed,
    ...liveTandriOneshotReservations(reservations).map(tandriOneshotToWalletRecord),
    ...(sessionRow && !listed.some(({ id }) => activated.has(id)) ? [sessionRow] : []),
  ]
}

/** The guest's entitlements but for those left out, and in a venue also what its virtual queue holds for him. */
export function useMirvWalletEntitlements(leftOut: string[] = []): WalletRecord[] {
  const records = useTimedSelector(selectValidEntitlements).filter(({ id }) => !leftOut.includes(id))
  const isInVenue = useVenuePresence().status === 'inVenue'
  const isAsked = useVenueFastTrackEnabled() && isInVenue
  const passes = useTandriEntitlements(undefined, isAsked)?.items
  const reservations = useTandriReservations(undefined, isAsked)?.items
  const session = useTandriRoot(undefined, isAsked)?.data
  return isInVenue ? withQueueRows(records, { passes, reservations, session }) : records
}
