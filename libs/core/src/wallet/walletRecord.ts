import type { TandriOneshotDetails } from './tandriRows'

/** How a record is displayed. */
export type EntitlementDisplayClass = {
  id?: string | number
  name?: string
  description?: string
  type?: string
  /** "tandri" for records of the virtual queue */
  source?: string
  /** the app shows an entitlement only if this is true; tickets do not need it */
  displayExternally?: boolean
  /** colour of the card in the list, and of the page behind the full-screen card */
  color?: string
  /** a path on the image service, or a full URL */
  image?: { src?: string }
  /** fills the page behind the card */
  backgroundImage?: { src?: string }
  /** names or paths of the values that the front of the card shows, in order; see `cardLabels.ts` */
  labels?: string[]
  terms?: string
  /** the name of the code that the gate scans, such as "encrypted_barcode"; see `resolveRedemptionCode.ts` */
  barcodeValue?: string
  barcodePrefix?: string
  /** such as "QRCode"; without "qr" in it, the card shows a barcode */
  barcodeType?: string
}

/**
 * A ticket or an entitlement with everything that the service sends, or a record made from virtual queue data. Dates are strings. Most
 * members are optional, because the service does not send all that it documents.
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
  /** number of guests in the virtual queue session */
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
