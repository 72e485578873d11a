import L from 'leaflet'
import { onInsets } from './insets'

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
  onInsets(() => {
    if (!isWatching) watch()
    isWatching = true
  })
  return guest
}
