import L from 'leaflet'
import { findRoute } from './findRoute'
import type { Guest } from './guest'
import type { PlacePin } from './places'
import type { WalkableGrid } from './platformData'
import { showNote } from './showNote'

/** The guest has arrived when they are closer to the place than this, in metres. */
const arrivalDistanceM = 25

/** Manages the dotted route on the map. `to` shows the route to a place, which is updated until the guest arrives. */
export function showRoute(map: L.Map, walkableGrid: WalkableGrid, guest: Guest, choose: (id?: string) => void, colour: string) {
  const line = L.polyline([], { color: colour, weight: 7, dashArray: '0.1 13', lineCap: 'round', interactive: false })
  let destination: PlacePin | undefined

  function end() {
    destination = undefined
    line.remove()
    choose()
  }

  function update() {
    if (!destination) return
    if (!guest.place) {
      showNote(guest.isUnknown ? 'Allow the app to see where you are, and it shows you the way.' : 'Looking for you…')
      return
    }
    const to = destination.marker.getLatLng()
    if (guest.place.distanceTo(to) < arrivalDistanceM) {
      showNote(`You are there: ${destination.place.name}`, 'OK')
      return end()
    }
    line.setLatLngs(findRoute(walkableGrid, [guest.place.lat, guest.place.lng], [to.lat, to.lng])).addTo(map)
    showNote(`The way to ${destination.place.name}`, 'End', end)
  }
  guest.onMove = update

  return {
    goal: () => destination?.place.id,
    to(pin: PlacePin) {
      destination = pin
      map.closePopup()
      choose(pin.place.id)
      update()
      if (map.hasLayer(line)) map.fitBounds(line.getBounds(), { paddingTopLeft: [40, 88], paddingBottomRight: [40, 168], maxZoom: 17 })
    },
  }
}
