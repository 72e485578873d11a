/** Splits the text into pieces of at most `maxBytes` bytes in UTF-8, without splitting characters. */
export function splitText(text: string, maxBytes: number): string[] {
  // UTF-8 needs at most three bytes for each code unit
  if (text.length * 3 <= maxBytes) return [text]

  const pieces: string[] = []
  let start = 0
  let pieceBytes = 0
  for (let at = 0; at < text.length; ) {
    const code = text.codePointAt(at)!
    const bytes = code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4
    if (pieceBytes + bytes > maxBytes) {
      pieces.push(text.slice(start, at))
      start = at
      pieceBytes = 0
    }
    pieceBytes += bytes
    at += bytes === 4 ? 2 : 1
  }
  return [...pieces, text.slice(start)]
}
