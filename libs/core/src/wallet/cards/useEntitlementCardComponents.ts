import { useZuComponents } from '@core/brand/components'
import { isTandriOneshotRow, isTandriSessionRow } from '../tandriRows'
import type { WalletRecord } from '../walletRecord'

/** The two faces of a record's card. The backs of all are alike. */
export function useEntitlementCardComponents(record?: WalletRecord) {
  const ticket = useZuComponents('EntitlementCardFront')
  const entitlement = useZuComponents('MirvEntitlementCardFront')
  const session = useZuComponents('MirvSessionCardFront')
  const oneshot = useZuComponents('MirvOneshotCardFront')
  const EntitlementCardBack = useZuComponents('EntitlementCardBack')

  function front() {
    if (record && isTandriSessionRow(record)) return session
    if (record && isTandriOneshotRow(record)) return oneshot
    return record?.entitlementType === 'Entitlement' ? entitlement : ticket
  }
  return { EntitlementCardFront: front(), EntitlementCardBack }
}
