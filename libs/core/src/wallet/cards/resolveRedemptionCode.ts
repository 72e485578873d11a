import type { WalletRecord } from '../walletRecord'

export type RedemptionCode = { value: string; format: 'qr' | 'barcode' }

/** Which of a record's codes the gate scans, by `displayClass.barcodeValue`. For any other value it is `barcode`. */
const codeReaders: Record<string, (record: WalletRecord) => string | null | undefined> = {
  encrypted_barcode: ({ encryptedBarcode, barcode }) => encryptedBarcode ?? barcode,
  parent_barcode: ({ parentBarcode }) => parentBarcode,
  encrypted_parent_barcode: ({ encryptedParentBarcode, parentBarcode }) => encryptedParentBarcode ?? parentBarcode,
}

/** The code that the gate scans. Undefined if the record has none. */
export function resolveRedemptionCode(record: WalletRecord): RedemptionCode | undefined {
  const { barcodeValue = '', barcodePrefix, barcodeType } = record.displayClass ?? {}
  const code = Object.hasOwn(codeReaders, barcodeValue ?? '') ? codeReaders[barcodeValue]?.(record) : record.barcode
  if (!code) return undefined
  return { value: `${barcodePrefix ?? ''}${code}`, format: /qr/i.test(barcodeType ?? '') ? 'qr' : 'barcode' }
}
