/** Reads files for a server, and keeps the last one at hand: a map asks for one file in many pieces. */
export function keepingLastFile(read: (path: string) => Promise<Uint8Array | null>) {
  let last: { path: string; bytes: Promise<Uint8Array | null> } | undefined
  return (path: string) => {
    if (last?.path !== path) last = { path, bytes: read(path) }
    return last.bytes
  }
}
