/** Splits the text into pieces of at most `bytes` bytes in UTF-8, without splitting characters. */
export function splitText(text: string, bytes: number): string[] {
  // UTF-8 needs at most three bytes for each code unit
  if (text.length * 3 <= bytes) return [text]

  const pieces: string[] = []
  let start = 0
  let size = 0
  for (let at = 0; at < text.length; ) {
    const code = text.codePointAt(at)!
    const width = code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4
    if (size + width > bytes) {
      pieces.push(text.slice(start, at))
      start = at
      size = 0
    }
    size += width
    at += width === 4 ? 2 : 1
  }
  return [...pieces, text.slice(start)]
}
