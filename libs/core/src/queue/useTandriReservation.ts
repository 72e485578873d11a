import { selectVenueId } from '@core/state/content/venueSelection'
import { selectAuthMode } from '@core/state/session/auth'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { resourceName, selectAnsweredAt, selectTandriBarcode, selectTandriReservation, selectTandriReservations } from './tandri'
import { fetchReservationAsync, fetchReservationBarcodeAsync, submitTandriActionAsync } from './tandriActions'
import { useTandriTimeout } from './useTandriTimeout'

const statesWithCode = ['ready', 'expiring', 'on_hold']

/** A reservation for the selected venue, refreshed when it expires, with the code for the gate. `venueId` must not be another venue's. */
export function useTandriReservation(id?: string, venueId?: string) {
  const dispatch = useAppDispatcher()
  const selectedId = useAppSelector(selectVenueId)
  const venue = venueId ?? selectedId
  const stored = useAppSelector((state) => selectTandriReservation(state, id))
  const listed = useAppSelector(selectTandriReservations)?.items.find(({ data }) => data.id === id)
  // the reservation in the list is available immediately, also without a network
  const reservation = stored ?? listed
  const code = useAppSelector((state) => selectTandriBarcode(state, id))
  const { state = '', show_barcode } = reservation?.data ?? {}

  const name = (typePrefix: string) => (id && venue ? resourceName(typePrefix, venue, id) : undefined)
  const refresh = useTandriTimeout(name(fetchReservationAsync.typePrefix), stored, () => fetchReservationAsync({ id: id ?? '', venueId }))

  // if the service has answered and there is still no reservation, it was a 404
  const hasResponse = useAppSelector((state) => selectAnsweredAt(state, name(fetchReservationAsync.typePrefix)) !== undefined)
  const isSignedOut = useAppSelector(selectAuthMode) === 'anonymous'

  const barcodeUrl = reservation?.links?.barcode
  const isCodeMissing = Boolean(barcodeUrl) && statesWithCode.includes(state) && !code
  useTandriTimeout(isCodeMissing ? name(fetchReservationBarcodeAsync.typePrefix) : undefined, undefined, () =>
    fetchReservationBarcodeAsync({ reservationId: id ?? '', barcodeUrl: barcodeUrl ?? '', venueId }),
  )

  const action = reservation?.actions?.find(({ type }) => type === 'reservation_cancel')
  return {
    reservation,
    /** the service does not know it, or the guest has signed out */
    isGone: !reservation && (hasResponse || isSignedOut),
    /** the code for the gate; fetched early, but undefined until it may be shown */
    barcode: show_barcode || state === 'on_hold' ? code : undefined,
    cancel: action && (() => dispatch(submitTandriActionAsync({ action, venueId })).unwrap().finally(refresh)),
    refresh,
  }
}
