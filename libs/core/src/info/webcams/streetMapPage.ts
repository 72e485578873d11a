import { buildHtmlPage, toScriptLiteral } from './buildHtmlPage'

/** URL template for the tiles of the street map. Leaflet fills in {z}, {x}, {y} and, for services with several hosts, {s}. */
const tilesUrl = process.env.EXPO_PUBLIC_STREET_TILES_URL ?? ''

/** Base URL of the page, because the tile service requires a referrer. */
export const streetMapBaseUrl = process.env.EXPO_PUBLIC_WEBSITE_URL ?? ''

const markerStyle = `
  .leaflet-control-attribution { font-size: 8px }
  .place { box-sizing: border-box; width: 28px; height: 28px; border: 3px solid #fff; border-radius: 50% 50% 50% 0; background: #ff6b35;
    box-shadow: 0 2px 6px rgba(0, 0, 0, 0.3); transform: rotate(-45deg) }
  .place::after { content: ''; position: absolute; left: 7px; top: 7px; width: 8px; height: 8px; border-radius: 50%; background: #fff }`

const mapScript = (lat: number, lng: number, zoom: number) => `
var point = [${toScriptLiteral(lat)}, ${toScriptLiteral(lng)}]
var map = L.map('stage', {
  center: point, zoom: ${toScriptLiteral(zoom)}, zoomControl: false,
  dragging: false, scrollWheelZoom: false, doubleClickZoom: false, touchZoom: false, boxZoom: false, keyboard: false
})
L.tileLayer(${toScriptLiteral(tilesUrl)}, { attribution: '&copy; OSM' }).addTo(map)
L.marker(point, {
  interactive: false, keyboard: false,
  icon: L.divIcon({ className: '', html: '<div class="place"></div>', iconSize: [28, 28], iconAnchor: [14, 28] })
}).addTo(map)`

/** HTML page with a static street map around a point. */
export const streetMapPage = (
  { lat, lng, zoom }: { lat: number; lng: number; zoom: number },
  [library, style]: [library: string, style: string],
) =>
  buildHtmlPage({
    background: '#E5E7EB',
    style: style + markerStyle,
    body: '<div id="stage"></div><p id="error" hidden></p>',
    scripts: [library, mapScript(lat, lng, zoom)],
  })
