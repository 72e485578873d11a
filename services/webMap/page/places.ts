import L from 'leaflet'
import bag from '../../../art/icons/bag.svg'
import burger from '../../../art/icons/burger.svg'
import info from '../../../art/icons/info.svg'
import mask from '../../../art/icons/mask.svg'
import camera from '../../../art/icons/video-camera.svg'
import wheel from '../../../art/icons/wheel.svg'
import { placeCard, waitOf } from './placeCard'
import { category, type MapPlace } from './platformData'

const icons: Record<string, string> = { ride: wheel, show: mask, food: burger, shop: bag, service: info, camera }
const kinds = Object.keys(icons)

/** Minimum distance between the centres of two pins, in px. */
const minPinDistancePx = 34

function iconOf(place: MapPlace): L.DivIcon {
  const { minutes, text } = waitOf(place)
  const isRide = place.type?.id === 'ride'
  const sign = isRide && minutes !== undefined ? String(minutes) : icons[place.type?.id ?? '']
  return L.divIcon({
    className: `place${isRide && text ? ' resting' : ''}`,
    iconSize: [44, 44],
    popupAnchor: [0, -16],
    html: `<span>${sign}</span>`,
  })
}

/** A link can give the category's label or id, or the beginning of the id: "rides" for "RIDESZANO_CR". */
function isOfCategory({ displayCategories = [] }: MapPlace): boolean {
  const categoryQuery = category?.toLowerCase()
  return (
    !categoryQuery ||
    displayCategories.some(({ id, label }) => id.toLowerCase().startsWith(categoryQuery) || label.toLowerCase() === categoryQuery)
  )
}

export type PlacePin = { place: MapPlace; marker: L.Marker }

/** Manages the pins on the map. Where pins would overlap, the order of `icons` decides which one shows. The selected pin always shows. */
export function pinPlaces(map: L.Map, walkTo: (pin: PlacePin) => void) {
  const pins = new Map<string, PlacePin>()
  let chosen: string | undefined
  let isFiltered = Boolean(category)

  function pin(place: MapPlace): PlacePin {
    const { lat, lon } = place.location ?? { lat: 0, lon: 0 }
    const marker = L.marker([lat, lon], { icon: iconOf(place), riseOnHover: true })
    const placePin = { place, marker }
    marker.bindPopup(() => placeCard(placePin.place, () => walkTo(placePin)), {
      closeButton: false,
      autoPanPaddingTopLeft: [16, 72],
      autoPanPaddingBottomRight: [16, 96],
    })
    marker.on('add', () => marker.getElement()?.setAttribute('aria-label', place.name))
    return placePin
  }

  function updateVisibility() {
    const bounds = map.getBounds().pad(0.2)
    const taken: L.Point[] = []
    for (const [id, { place, marker }] of pins) {
      const position = map.latLngToLayerPoint(marker.getLatLng())
      const hasRoom = bounds.contains(marker.getLatLng()) && taken.every((other) => other.distanceTo(position) > minPinDistancePx)
      const isShown = id === chosen || (hasRoom && (!isFiltered || isOfCategory(place)))
      if (isShown) taken.push(position)
      if (isShown !== map.hasLayer(marker)) isShown ? marker.addTo(map) : marker.remove()
      marker
        .setZIndexOffset(id === chosen ? 1000 : 0)
        .getElement()
        ?.classList.toggle('chosen', id === chosen)
    }
  }
  map.on('moveend', updateVisibility)

  return {
    pins,
    filter(isOn: boolean) {
      isFiltered = isOn
      updateVisibility()
    },
    choose(id?: string) {
      chosen = id
      updateVisibility()
    },
    /** Adds new places and updates waiting times. */
    show(places: MapPlace[]) {
      const shown = places.filter(({ type, location }) => location && kinds.includes(type?.id ?? ''))
      for (const place of shown.sort((a, b) => kinds.indexOf(a.type?.id ?? '') - kinds.indexOf(b.type?.id ?? ''))) {
        const id = place.id ?? ''
        const known = pins.get(id)
        if (!known) pins.set(place.id, pin(place))
        else if (JSON.stringify(waitOf(known.place)) !== JSON.stringify(waitOf(place))) {
          known.place = place
          known.marker.setIcon(iconOf(place))
        }
      }
      updateVisibility()
    },
  }
}
