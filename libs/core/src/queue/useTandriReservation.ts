import { selectVenueId } from '@core/state/content/venueSelection'
import { selectAuthMode } from '@core/state/session/auth'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { resourceName, selectAnsweredAt, selectTandriBarcode, selectTandriReservation, selectTandriReservations } from './tandri'
import { fetchReservationAsync, fetchReservationBarcodeAsync, submitTandriActionAsync } from './tandriActions'
import { useTandriTimeout } from './useTandriTimeout'

const statesWithCode = ['ready', 'expiring', 'on_hold']

/** A reservation of the selected venue, kept fresh, with the picture of the code that opens the gate. */
export function useTandriReservation(id?: string, venueId?: string) {
  const dispatch = useAppDispatcher()
  const selectedId = useAppSelector(selectVenueId)
  const venue = venueId ?? selectedId
  const stored = useAppSelector((state) => selectTandriReservation(state, id))
  const listed = useAppSelector(selectTandriReservations)?.items.find(({ data }) => data.id === id)
  // what the list says of it is there at once, also without a network
  const reservation = stored ?? listed
  const code = useAppSelector((state) => selectTandriBarcode(state, id))
  const { state = '', show_barcode } = reservation?.data ?? {}

  const name = (typePrefix: string) => (id && venue ? resourceName(typePrefix, venue, id) : undefined)
  const refresh = useTandriTimeout(name(fetchReservationAsync.typePrefix), stored, () => fetchReservationAsync({ id: id ?? '', venueId }))

  // the service has answered for it, but with a 404
  const isForgotten = useAppSelector((state) => selectAnsweredAt(state, name(fetchReservationAsync.typePrefix)) !== undefined)
  const isSignedOut = useAppSelector(selectAuthMode) === 'anonymous'

  const barcodeUrl = reservation?.links?.barcode
  const isCodeMissing = Boolean(barcodeUrl) && statesWithCode.includes(state) && !code
  useTandriTimeout(isCodeMissing ? name(fetchReservationBarcodeAsync.typePrefix) : undefined, undefined, () =>
    fetchReservationBarcodeAsync({ reservationId: id ?? '', barcodeUrl: barcodeUrl ?? '', venueId }),
  )

  const action = reservation?.actions?.find(({ type }) => type === 'reservation_cancel')
  return {
    reservation,
    /** it is not there, and will not come */
    isGone: !reservation && (isForgotten || isSignedOut),
    barcode: show_barcode || state === 'on_hold' ? code : undefined,
    cancel: action && (() => dispatch(submitTandriActionAsync({ action, venueId })).unwrap().finally(refresh)),
    refresh,
  }
}
