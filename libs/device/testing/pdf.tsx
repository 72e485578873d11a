import { useEffect } from 'react'
import { View } from 'react-native'
import type { PdfProps } from '../src/pdf'
import { readText } from './files'

export type { PdfProps }

export const pdfIsAvailable: boolean = true

/** Fails if the file is not a PDF. */
export function Pdf({ file, onLoad, onFail }: PdfProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads again when the file changes
  useEffect(() => {
    readText(file).then((text) => (text.startsWith('%PDF') ? onLoad(1) : onFail()), onFail)
  }, [file])
  return <View testID="pdf" />
}
