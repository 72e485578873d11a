const known = new Map<string, number>()
const listeners = new Set<() => void>()

const tell = () => {
  for (const listener of listeners) listener()
}

function forget() {
  known.clear()
  tell()
}

let isWatching = false

/** In browsers, text changes its width when the host's font has loaded and when the guest changes the font size. */
function watchLetters() {
  if (isWatching || typeof document === 'undefined') return
  isWatching = true
  document.fonts?.addEventListener('loadingdone', forget)

  const letter = document.createElement('div')
  letter.style.cssText = 'position: absolute; visibility: hidden; width: 1rem'
  document.body.append(letter)
  let width = letter.offsetWidth
  const look = () => {
    if (letter.offsetWidth === width) return
    width = letter.offsetWidth
    forget()
  }
  new ResizeObserver(look).observe(letter)
}

/** Caches the widths of texts by content and style. All rows share them. */
export const textWidths = {
  get: (key: string) => known.get(key),
  set(key: string, width: number) {
    if (known.get(key) === width) return
    known.set(key, width)
    tell()
  },
  subscribe(listener: () => void) {
    watchLetters()
    listeners.add(listener)
    return () => {
      listeners.delete(listener)
    }
  },
}
