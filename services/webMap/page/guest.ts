import L from 'leaflet'

type Insets = { bottom: number }

declare global {
  interface Window {
    /** told by the app: how much of the page's edges the phone and the tab bar cover */
    __zuSafeAreaInsets?: Insets | null
  }
}

export type Guest = { place?: L.LatLng; isUnknown: boolean; onMove?: () => void }

/**
 * A dot that walks along. In a browser the app's positions take the place of the browser's own only once the page has loaded, and
 * the insets come after them: whoever asks earlier gets the wrong ones.
 */
export function followGuest(map: L.Map): Guest {
  const guest: Guest = { isUnknown: false }
  const dot = L.marker([0, 0], { icon: L.divIcon({ className: 'guest', iconSize: [20, 20] }), interactive: false, keyboard: false })

  function watch() {
    navigator.geolocation.watchPosition(
      ({ coords }) => {
        guest.place = L.latLng(coords.latitude, coords.longitude)
        guest.isUnknown = false
        dot.setLatLng(guest.place).addTo(map)
        guest.onMove?.()
      },
      () => {
        guest.isUnknown = true
        guest.onMove?.()
      },
    )
  }

  let isWatching = false
  function takeInsets() {
    const insets = window.__zuSafeAreaInsets
    if (!insets) return
    document.documentElement.style.setProperty('--bottom', `${insets.bottom}px`)
    if (!isWatching) watch()
    isWatching = true
  }
  window.addEventListener('zusafeareainsetschange', takeInsets)
  takeInsets()
  return guest
}
