import { useZuComponents } from '@core/brand/components'
import { isTandriOneshotRow, isTandriSessionRow } from '../tandriRows'
import type { WalletRecord } from '../walletRecord'

/** The front and back components for a record. All records share the same back. */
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
