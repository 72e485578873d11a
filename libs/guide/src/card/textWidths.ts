const widths = new Map<string, number>()
const listeners = new Set<() => void>()

const notify = () => {
  for (const listener of listeners) listener()
}

function clearCache() {
  widths.clear()
  notify()
}

let isWatching = false

/** In browsers, text changes its width when the host's font has loaded and when the guest changes the font size. */
function watchFontSize() {
  if (isWatching || typeof document === 'undefined') return
  isWatching = true
  document.fonts?.addEventListener('loadingdone', clearCache)

  const probe = document.createElement('div')
  probe.style.cssText = 'position: absolute; visibility: hidden; width: 1rem'
  document.body.append(probe)
  let width = probe.offsetWidth
  const checkWidth = () => {
    if (probe.offsetWidth === width) return
    width = probe.offsetWidth
    clearCache()
  }
  new ResizeObserver(checkWidth).observe(probe)
}

/** Caches the widths of texts by content and style. All rows share them. */
export const textWidths = {
  get: (key: string) => widths.get(key),
  set(key: string, width: number) {
    if (widths.get(key) === width) return
    widths.set(key, width)
    notify()
  },
  subscribe(listener: () => void) {
    watchFontSize()
    listeners.add(listener)
    return () => {
      listeners.delete(listener)
    }
  },
}
