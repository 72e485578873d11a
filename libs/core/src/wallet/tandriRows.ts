import type { WalletRecord } from './walletRecord'

/** What a row of a one-shot reservation tells its card. */
export type TandriOneshotDetails = {
  reservationId?: string
  productName?: string
  attractionName?: string
  stateText?: string
  readyAt?: string
  guestCount?: number
}

export const TANDRI_SESSION_ROW_ID = 'tandri-active-session'
/** The reservation's id follows. */
export const TANDRI_ONESHOT_ROW_PREFIX = 'tandri-oneshot-'

export const isTandriSessionRow = ({ id }: WalletRecord) => id === TANDRI_SESSION_ROW_ID
export const isTandriOneshotRow = ({ id }: WalletRecord) => typeof id === 'string' && id.startsWith(TANDRI_ONESHOT_ROW_PREFIX)

export const getTandriOneshotDetails = (record: WalletRecord) => (isTandriOneshotRow(record) ? record.tandriOneshot : undefined)
export const getTandriSessionGuestCount = ({ quantity = 0 }: WalletRecord) => (quantity > 0 ? quantity : 1)
