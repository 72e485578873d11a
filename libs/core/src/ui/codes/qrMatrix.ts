import qrcode from 'qrcode-generator'

/** Returns which squares are dark, by row and column, or null if the text is too long. */
export function qrMatrix(text: string): boolean[][] | null {
  const code = qrcode(0, 'M')
  // the library writes one byte per character, so pass it the UTF-8 bytes as characters
  code.addData(String.fromCharCode(...new TextEncoder().encode(text)), 'Byte')
  try {
    code.make()
  } catch {
    return null
  }
  const indices = Array.from({ length: code.getModuleCount() }, (_, index) => index)
  return indices.map((row) => indices.map((column) => code.isDark(row, column)))
}
