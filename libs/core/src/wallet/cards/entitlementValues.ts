import type { WalletRecord } from '../walletRecord'

const isEntitlement = ({ entitlementType }: WalletRecord) => entitlementType === 'Entitlement'

/** An entitlement's title and description come from its `displayClass`, if that has them. An empty string counts as a value. */
const values = {
  title: (record: WalletRecord) => (isEntitlement(record) ? record.displayClass?.name : undefined) ?? record.displayName,
  description: (record: WalletRecord) => (isEntitlement(record) ? record.displayClass?.description : undefined) ?? record.description,
  instructions: (record: WalletRecord) => record.productDetails?.instructions,
  id: (record: WalletRecord) => (isEntitlement(record) ? undefined : (record.orderId ?? record.id)),
}

export const getEntitlementDisplayValue = (record: WalletRecord, field: keyof typeof values) => values[field](record) ?? undefined

export const getEntitlementIdLabelTextId = (record: WalletRecord) => (isEntitlement(record) ? 'ID' : 'OrderID')

export function resolveGuestName({ ticketCustomerName, ticket_customer_name, passholder }: WalletRecord): string | undefined {
  const name = ticketCustomerName ?? ticket_customer_name
  if (name) return name
  return passholder?.firstName && passholder.lastName ? `${passholder.firstName} ${passholder.lastName}` : undefined
}
