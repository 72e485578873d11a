type Named = Record<string, unknown>

const names = { lat: ['lat', 'latitude'], lng: ['lng', 'lon', 'long', 'longitude'] }

function readPosition(record: Named) {
  const read = (known: string[]) => Number(known.map((name) => record[name]).find((value) => value !== undefined && value !== null))
  const position = { lat: read(names.lat), lng: read(names.lng) }
  return position.lat && position.lng ? position : undefined
}

/** Reads latitude and longitude, whose names vary between platforms. Returns undefined if one of them is missing or 0. */
export function getPoiLocation(poi?: object & { location?: object }): { lat: number; lng: number } | undefined {
  if (!poi) return undefined
  return (poi.location && readPosition(poi.location as Named)) || readPosition(poi as Named)
}
