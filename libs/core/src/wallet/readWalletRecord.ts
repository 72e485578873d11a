import { code, type Decoder, listOf, recordOf, required, text } from '@core/state/store/decoders'
import type { WalletRecord } from './walletRecord'

type DisplayClass = NonNullable<WalletRecord['displayClass']>

const image = recordOf({}, 'src')

const decodeMembers = recordOf<WalletRecord>(
  {
    id: required(code),
    productDetails: recordOf({}, 'instructions'),
    displayClass: recordOf<DisplayClass>(
      { image, backgroundImage: image, labels: listOf(text), barcodePrefix: code },
      'name',
      'description',
      'type',
      'color',
      'terms',
      'barcodeValue',
      'barcodeType',
    ),
    validity: recordOf({ dateSpan: recordOf({}, 'start', 'end') }),
    orderId: code,
    seasonPassNumber: code,
    barcode: code,
    parentBarcode: code,
    encryptedBarcode: code,
    encryptedParentBarcode: code,
  },
  'status',
  'displayName',
  'description',
  'lastUsed',
  'orderDateTime',
  'ticketCustomerName',
  'ticket_customer_name',
  'birthDate',
  'expirationDate',
  'terms',
)

/** Validates a record from the platform or from storage. Returns undefined if it has no id. */
export const readWalletRecord: Decoder<WalletRecord> = (received) => {
  const record = decodeMembers(received)
  return record?.id ? record : undefined
}
