/** Reads the files of a folder for a server. A map asks for one file in many pieces, so the last one stays at hand. */
export function readFrom(read: (path: string) => Promise<Uint8Array | null>) {
  let last: { path: string; bytes: Promise<Uint8Array | null> } | undefined
  return (path: string) => {
    if (last?.path !== path) last = { path, bytes: read(path) }
    return last.bytes
  }
}
