type GeoAddress = { point: string; label: string } | { search: string }

/** Reads "geo:48.5,-3.25?q=48.5,-3.25(Your%20Vehicle)" or "geo:0,0?q=1%20Main%20St". The texts stay escaped. */
export function readGeoAddress(address: string): GeoAddress | null {
  const [, point = '', query = ''] = address.match(/^geo:([^?;]*)[^?]*(?:\?(?:.*&)?q=([^&]*))?/i) ?? []
  const [, marked = '', label = ''] = query.match(/^(-?[\d.]+,-?[\d.]+)(?:\((.*)\))?$/) ?? []
  if (marked) return { point: marked, label }
  if (query) return { search: query }
  return point ? { point, label: '' } : null
}
