import { openExternal } from '@device/external'

type Place = { address: string } | { lat: number; lng: number; label?: string }

function geoUri(place: Place): string {
  if ('address' in place) return `geo:0,0?q=${encodeURIComponent(place.address)}`
  const point = `${place.lat},${place.lng}`
  return `geo:${point}?q=${point}(${encodeURIComponent(place.label ?? '')})`
}

/** Opens the place in the phone's maps app. Call it directly in the press handler: browsers block it later. */
export async function openInMaps(place: Place): Promise<void> {
  const uri = geoUri(place)
  if (!(await openExternal(uri))) console.warn("Can't handle URL:", uri)
}
