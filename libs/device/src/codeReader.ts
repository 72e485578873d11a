import type { BarcodeFormat } from 'barcode-detector/ponyfill'
import readerFile from 'zxing-wasm/reader/zxing_reader.wasm'
import type { CodeKind } from './camera'

type CodeReader = { detect(video: HTMLVideoElement): Promise<{ rawValue: string }[]> }

type NativeDetectorClass = {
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

// by default the package downloads this file from a third-party host
const overrides = { locateFile: () => readerFile }

/**
 * Returns the browser's own barcode detector, or the one that ships with this site if the browser has none or does not support all kinds.
 */
export async function openCodeReader(kinds: CodeKind[]): Promise<CodeReader> {
  const formats = kinds.map((kind) => formatOf[kind])
  const { BarcodeDetector: NativeDetector } = globalThis as { BarcodeDetector?: NativeDetectorClass }
  const supported = (await NativeDetector?.getSupportedFormats()) ?? []
  if (NativeDetector && formats.every((format) => supported.includes(format))) return new NativeDetector({ formats })

  const { BarcodeDetector, prepareZXingModule, purgeZXingModule } = await import('barcode-detector/ponyfill')
  try {
    await prepareZXingModule({ overrides, fireImmediately: true })
  } catch (error) {
    // The package caches a failed start: without this, every later call would fail too, until the page closes.
    // Workaround: remove it when the package retries a failed start.
    purgeZXingModule()
    throw error
  }
  return new BarcodeDetector({ formats })
}
