import type { TandriOneshotDetails } from './tandriRows'

/** How a record looks, and what of it its card shows. */
export type EntitlementDisplayClass = {
  id?: string | number
  name?: string
  description?: string
  type?: string
  /** "tandri" for what the virtual queue holds */
  source?: string
  displayExternally?: boolean
  color?: string
  /** a path on the image service, or a whole address */
  image?: { src?: string }
  backgroundImage?: { src?: string }
  /** paths of the record's members, in the order of the card */
  labels?: string[]
  terms?: string
  barcodeValue?: string
  barcodePrefix?: string
  barcodeType?: string
}

/**
 * What the wallet holds: a ticket or an entitlement as the service sends it, with all its members, or a row that is made of what the
 * virtual queue says. Dates stay texts. The service promises more members than it sends.
 */
export type WalletRecord = {
  id: string
  entitlementType: 'Ticket' | 'Entitlement'
  deleted?: boolean
  status?: string
  displayName?: string
  description?: string
  productId?: string
  productDetails?: { instructions?: string }
  displayClassId?: string
  displayClass?: EntitlementDisplayClass
  validity?: { dateSpan?: { start?: string; end?: string }; isEvent?: boolean }
  usages?: unknown[]
  lastUsed?: string
  /** guests of the queue's session */
  quantity?: number
  orderId?: string
  orderDateTime?: string
  seasonPassNumber?: string
  barcode?: string
  parentBarcode?: string
  encryptedBarcode?: string
  encryptedParentBarcode?: string
  passholder?: { firstName?: string; lastName?: string; passholderId?: number }
  ticketCustomerName?: string
  ticket_customer_name?: string
  extendedData?: { seatingText?: string }
  seat?: string
  birthDate?: string
  expirationDate?: string
  terms?: string
  tandriOneshot?: TandriOneshotDetails
}
