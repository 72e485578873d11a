import qrcode from 'qrcode-generator'

/** The dark squares by row and column. Nothing for text that is too long. */
export function qrMatrix(text: string): boolean[][] | null {
  const code = qrcode(0, 'M')
  // it takes one byte a letter, so it gets the letters of the text's bytes
  code.addData(String.fromCharCode(...new TextEncoder().encode(text)), 'Byte')
  try {
    code.make()
  } catch {
    return null
  }
  const places = Array.from({ length: code.getModuleCount() }, (_, place) => place)
  return places.map((row) => places.map((column) => code.isDark(row, column)))
}
