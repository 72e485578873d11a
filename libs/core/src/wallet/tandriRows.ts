import { TANDRI_GROUP_INACTIVE } from '@core/queue/isInactivePass'
import type { TandriEntitlement, TandriReservation, TandriRoot } from '@core/queue/tandriResources'
import { TANDRI_DISPLAY_SOURCE } from './entitlementStatus'
import type { EntitlementDisplayClass, WalletRecord } from './walletRecord'

/** Details for the card of a one-shot: a reservation for a single ride, which the guest has bought separately. */
export type TandriOneshotDetails = {
  reservationId?: string
  /** such as "Wheel, once" */
  productName?: string
  attractionName?: string
  stateText?: string
  readyAt?: string
  guestCount?: number
}

/** The id of the row for the guest's session in the virtual queue, which is active while they have an activated pass. */
export const TANDRI_SESSION_ROW_ID = 'tandri-active-session'
/** The ids of rows for one-shots: this prefix, and the reservation's id. */
export const TANDRI_ONESHOT_ROW_PREFIX = 'tandri-oneshot-'

export const isTandriSessionRow = ({ id }: WalletRecord) => id === TANDRI_SESSION_ROW_ID
export const isTandriOneshotRow = ({ id }: WalletRecord) => typeof id === 'string' && id.startsWith(TANDRI_ONESHOT_ROW_PREFIX)

export const getTandriOneshotDetails = (record: WalletRecord) => (isTandriOneshotRow(record) ? record.tandriOneshot : undefined)
export const getTandriSessionGuestCount = ({ quantity = 0 }: WalletRecord) => (quantity > 0 ? quantity : 1)

/** Whether a pass with this `display_state.group` has been activated, even if it cannot be used at the moment. */
export const isTandriEntitlementInPlay = (group?: string): boolean => Boolean(group) && group !== TANDRI_GROUP_INACTIVE

export const activatedTandriEntitlementIds = (passes: TandriEntitlement[] = []): Set<string> =>
  new Set(passes.flatMap(({ data: { id, display_state } }) => (id && isTandriEntitlementInPlay(display_state?.group) ? [id] : [])))

const rowOf = (
  displayClass: EntitlementDisplayClass,
  { start, end }: { start?: string; end?: string },
  row: Omit<WalletRecord, 'entitlementType'>,
): WalletRecord => ({
  entitlementType: 'Entitlement',
  displayClass: { source: TANDRI_DISPLAY_SOURCE, displayExternally: true, ...displayClass },
  ...((start || end) && { validity: { dateSpan: { start, end }, isEvent: false } }),
  ...row,
})

export function tandriEntitlementToWalletRecord(pass: TandriEntitlement['data']): WalletRecord {
  const { id, description, product_id: productId, type_name: type, thumb_image: src } = pass
  const name = pass.name ?? pass.product_name
  const span = { start: pass.starts_at ?? pass.valid_from, end: pass.expires_at ?? pass.valid_until }
  const status = (pass.display_state?.name ?? pass.state ?? '').toUpperCase()
  return rowOf({ name, description, type, ...(src && { image: { src } }) }, span, { id, status, displayName: name, description, productId })
}

export function tandriSessionToWalletRecord(session: TandriRoot['data']): WalletRecord | undefined {
  if (session.active !== true) return undefined
  const { session_source: name, available_from: start, available_until: end, guest_count: quantity } = session
  const status = (session.state ?? 'active').toUpperCase()
  return rowOf({ name }, { start, end }, { id: TANDRI_SESSION_ROW_ID, status, displayName: name, quantity })
}

export function tandriOneshotToWalletRecord({ data, client_data }: TandriReservation): WalletRecord {
  const attractionName = data.attraction ?? data.attraction_name
  // the service sends the product's name as the supplier
  const productName = data.supplier ?? attractionName
  const stateText = client_data?.state_text
  return rowOf(
    { name: productName },
    { start: data.ready_at },
    {
      id: TANDRI_ONESHOT_ROW_PREFIX + data.id,
      status: data.state?.toUpperCase(),
      displayName: productName,
      tandriOneshot: {
        reservationId: data.id,
        productName,
        attractionName,
        stateText: typeof stateText === 'string' && stateText ? stateText : undefined,
        readyAt: data.ready_at,
        guestCount: data.guest_count,
      },
    },
  )
}

/** States in which the wallet shows a one-shot. While its ride has stopped ("on_hold"), only the home card shows the reservation. */
const liveStates = ['waiting', 'ready', 'expiring']

const readyTime = ({ data }: TandriReservation) => {
  const time = Date.parse(data.ready_at ?? '')
  return Number.isNaN(time) ? Number.MAX_SAFE_INTEGER : time
}

/** The one-shots that the wallet shows, earliest first. */
export const liveTandriOneshotReservations = (reservations: TandriReservation[] = []): TandriReservation[] =>
  reservations
    .filter(({ data }) => data.item_type === 'oneshot' && data.type === 'addon' && liveStates.includes(data.state ?? ''))
    .sort((one, other) => readyTime(one) - readyTime(other))
