type GeoUri = { point: string; label: string } | { search: string }

/** Parses URLs like "geo:48.5,-3.25?q=48.5,-3.25(Your%20Vehicle)" and "geo:0,0?q=1%20Main%20St". Label and search stay URL-encoded. */
export function parseGeoUri(url: string): GeoUri | null {
  const [, point = '', query = ''] = url.match(/^geo:([^?;]*)[^?]*(?:\?(?:.*&)?q=([^&]*))?/i) ?? []
  const [, marked = '', label = ''] = query.match(/^(-?[\d.]+,-?[\d.]+)(?:\((.*)\))?$/) ?? []
  if (marked) return { point: marked, label }
  if (query) return { search: query }
  return point ? { point, label: '' } : null
}
