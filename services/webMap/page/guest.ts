import L from 'leaflet'
import { onInsets } from './insets'

/** `place` is the guest's position. `isUnknown` is true if the browser cannot determine it, or may not tell it. */
export type Guest = { place?: L.LatLng; isUnknown: boolean; onMove?: () => void }

/**
 * Shows the guest's position as a dot. In a browser, the app replaces the page's geolocation after the page has loaded, and then sends the
 * insets. Watching the position before that would use the browser's own geolocation. Outside the app, the page shows no position.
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
