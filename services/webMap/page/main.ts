import L from 'leaflet'
import { leafletRasterLayer, PMTiles } from 'pmtiles'
import { tones } from '../tones'
import { followGuest } from './guest'
import { keep, kept } from './kept'
import { note } from './note'
import { pinPlaces } from './places'
import { category, highlight, readGround, readPlaces, readTilesAddress, venueId } from './platformData'
import { showWay } from './way'

const look = tones[venueId] ?? Object.values(tones)[0]!
const style = {
  '--ground': look.ground,
  '--ink': look.lamp ? '#111827' : look.ink,
  '--pin': look.pin,
  '--on-pin': look.onPin,
  '--me': look.me,
}
for (const [name, value] of Object.entries(style)) document.documentElement.style.setProperty(name, value)

/** In pixels beyond the northern edge: the card of a place stands above its pin. */
const roomForCard = 190

async function readTiles() {
  const address = await readTilesAddress()
  if (!address) return undefined
  const tiles = new PMTiles(address)
  // its list of tiles comes while the map is being made
  await tiles.getHeader()
  return tiles
}

async function start() {
  // what is needed first is asked for at once
  const coming = { tiles: readTiles(), places: readPlaces() }
  // a page that opens at a place starts there: else it would load the tiles of two views
  const [ground, known] = await Promise.all([readGround(), highlight ? coming.places : []])
  const goal = known.find(({ id }) => id === highlight)?.location
  const { north, south, west, east } = ground
  const park = L.latLngBounds([south, west], [north, east])
  const map = L.map('map', {
    zoomControl: false,
    attributionControl: false,
    zoomSnap: 0.25,
    maxZoom: 18.5,
    maxBoundsViscosity: 1,
  })
  map.setMinZoom(map.getBoundsZoom(park))
  const { view } = kept()
  if (goal) map.setView([goal.lat, goal.lon], Math.max(view?.zoom ?? 0, 16.5))
  else map.setView(view?.center ?? park.getCenter(), view?.zoom ?? map.getBoundsZoom(park, true))
  const keepInPark = () => {
    const corner = map.project(park.getNorthEast()).subtract([0, roomForCard])
    map.setMaxBounds(L.latLngBounds(park.getSouthWest(), map.unproject(corner)))
  }
  map.on('zoomend', keepInPark)
  keepInPark()
  coming.tiles
    .then((tiles) => {
      if (!tiles) return
      const ground = leafletRasterLayer(tiles, { maxNativeZoom: 17, maxZoom: 19, bounds: park }).addTo(map)
      // between two zooms a hairline would show where tiles meet, and where they overlap one of added light
      ground.on('tileload', ({ tile }: L.TileEvent) =>
        Object.assign(tile.style, { width: '257px', height: '257px', mixBlendMode: 'normal' }),
      )
    })
    // places and ways are worth showing without them
    .catch((error) => console.warn(error))

  const places = pinPlaces(map, (pin) => way.to(pin))
  const guest = followGuest(map)
  const way = showWay(map, ground, guest, places.choose, look.dots)

  places.show(await coming.places)
  const open = places.pins.get(highlight ?? kept().open ?? '')
  if (open) {
    places.choose(open.place.id)
    open.marker.openPopup()
  }
  if (category && kept().isFiltered !== false) {
    note(`Only ${category} are shown.`, 'Show all', () => {
      keep({ isFiltered: false })
      places.filter(false)
    })
  } else places.filter(false)

  map.on('moveend', () => {
    const { lat, lng } = map.getCenter()
    keep({ view: { center: [lat, lng], zoom: map.getZoom() } })
  })
  map.on('popupopen', ({ popup }) => {
    const pin = [...places.pins.values()].find(({ marker }) => marker.getPopup() === popup)
    places.choose(pin?.place.id)
    keep({ open: pin?.place.id })
    // in the page the card comes after all pins: by keyboard a guest would have to go past them first
    popup.getElement()?.querySelector('a')?.focus({ preventScroll: true })
  })
  document.addEventListener('keydown', ({ key }) => {
    const pin = places.pins.get(kept().open ?? '')
    if (key !== 'Escape' || !pin?.marker.isPopupOpen()) return
    map.closePopup()
    pin.marker.getElement()?.focus({ preventScroll: true })
  })
  map.on('popupclose', () => {
    places.choose(way.goal())
    keep({ open: undefined })
  })

  setInterval(() => {
    // what fails is asked for again in the next minute
    if (!document.hidden) readPlaces().then(places.show, () => {})
  }, 60_000)
}

start().catch((error) => {
  console.warn(error)
  note('The map could not be loaded.', 'Try again', () => location.reload())
})
