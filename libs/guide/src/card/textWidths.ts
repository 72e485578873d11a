const known = new Map<string, number>()
const listeners = new Set<() => void>()

const tell = () => {
  for (const listener of listeners) listener()
}

let isAwaitingFonts = false

/** A browser shows a text in a font of its own until the host's has arrived: what was measured meanwhile is wrong. */
function awaitFonts() {
  if (isAwaitingFonts || typeof document === 'undefined') return
  isAwaitingFonts = true
  document.fonts?.addEventListener('loadingdone', () => {
    known.clear()
    tell()
  })
}

/** How wide texts are on this screen, by what they say and how they are set. Measured once, then true for all rows. */
export const textWidths = {
  get: (key: string) => known.get(key),
  set(key: string, width: number) {
    if (known.get(key) === width) return
    known.set(key, width)
    tell()
  },
  subscribe(listener: () => void) {
    awaitFonts()
    listeners.add(listener)
    return () => {
      listeners.delete(listener)
    }
  },
}
