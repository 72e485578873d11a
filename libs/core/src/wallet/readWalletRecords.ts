import { type Fields, isRecord, recordsIn } from '@core/state/store/isRecord'
import type { WalletRecord } from './walletRecord'

/** What a member is worth; nothing if it is of the wrong kind. */
type Read = (value: unknown) => unknown
type Members = Record<string, Read>

const text: Read = (value) => (typeof value === 'string' ? value : undefined)
/** One of digits alone may come as a number, and opens the gate all the same. */
const code: Read = (value) => (typeof value === 'number' ? String(value) : text(value))
const texts: Read = (value) => (Array.isArray(value) ? value.filter((item) => typeof item === 'string') : undefined)
const record =
  (members: Members): Read =>
  (value) =>
    isRecord(value) ? withMembers(value, members) : undefined

const withMembers = <Item extends Fields>(fields: Item, members: Members): Item => ({
  ...fields,
  // null says that there is none
  ...Object.fromEntries(Object.entries(members).flatMap(([name, read]) => (fields[name] == null ? [] : [[name, read(fields[name])]]))),
})

const picture = record({ src: text })

/** What the wallet works with. All else is kept as it comes. */
const members = {
  id: code,
  status: text,
  displayName: text,
  description: text,
  productDetails: record({ instructions: text }),
  displayClass: record({
    name: text,
    description: text,
    type: text,
    color: text,
    image: picture,
    backgroundImage: picture,
    labels: texts,
    terms: text,
    barcodeValue: text,
    barcodePrefix: code,
    barcodeType: text,
  }),
  validity: record({ dateSpan: record({ start: text, end: text }) }),
  lastUsed: text,
  orderId: code,
  orderDateTime: text,
  seasonPassNumber: code,
  barcode: code,
  parentBarcode: code,
  encryptedBarcode: code,
  encryptedParentBarcode: code,
  ticketCustomerName: text,
  ticket_customer_name: text,
  birthDate: text,
  expirationDate: text,
  terms: text,
} satisfies { [Member in keyof WalletRecord]?: Read }

/** The tickets of a list from outside or from storage. One that cannot be read takes no other with it. */
export const readWalletRecords = (list: WalletRecord[] | null | undefined): WalletRecord[] =>
  recordsIn(list)
    .map((item) => withMembers(item, members))
    .filter(({ id }) => id)
