/** The text in pieces of at most so many bytes (in UTF-8), no character cut in two. */
export function splitText(text: string, bytes: number): string[] {
  // no character takes more than three bytes for each of its code units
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
