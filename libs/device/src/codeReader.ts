import type { BarcodeFormat } from 'barcode-detector/ponyfill'
import readerFile from 'zxing-wasm/reader/zxing_reader.wasm'
import type { CodeKind } from './camera'

type CodeReader = { detect(picture: HTMLVideoElement): Promise<{ rawValue: string }[]> }

type BrowsersReader = {
  new (options: { formats: BarcodeFormat[] }): CodeReader
  getSupportedFormats(): Promise<string[]>
}

const formatOf: Record<CodeKind, BarcodeFormat> = {
  qr: 'qr_code',
  pdf417: 'pdf417',
  aztec: 'aztec',
  ean13: 'ean_13',
  code128: 'code_128',
  code39: 'code_39',
  codabar: 'codabar',
  datamatrix: 'data_matrix',
}

// by itself the package fetches its file from a foreign host
const overrides = { locateFile: () => readerFile }

/** The browser's own reader, or one that comes with this site where the browser has none or lacks a kind. */
export async function openCodeReader(kinds: CodeKind[]): Promise<CodeReader> {
  const formats = kinds.map((kind) => formatOf[kind])
  const { BarcodeDetector: Own } = globalThis as { BarcodeDetector?: BrowsersReader }
  const known = (await Own?.getSupportedFormats()) ?? []
  if (Own && formats.every((format) => known.includes(format))) return new Own({ formats })

  const { BarcodeDetector, prepareZXingModule, purgeZXingModule } = await import('barcode-detector/ponyfill')
  try {
    await prepareZXingModule({ overrides, fireImmediately: true })
  } catch (error) {
    // as long as the package keeps a start that failed, it would answer with that until the page closes
    purgeZXingModule()
    throw error
  }
  return new BarcodeDetector({ formats })
}
