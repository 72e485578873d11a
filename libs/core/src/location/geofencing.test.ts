import { type Coordinates, getDistanceInMetres } from '@device/distance'
import { getDistanceToGeofenceBoundaryInMetres, getGeofencesContainingLocation, isLocationInsideGeofence } from './geofenceDistance'
import { selectGeofencesForRegistration } from './geofenceSelection'
import { buildVenueGeofencingData, type GeofenceMetadataMap, type GeofenceRegion, getOriginalIdentifierFallback } from './geofencing'

const centre: Coordinates = { latitude: 39.2, longitude: -103.9 }
const metresPerDegree = (12_742_000 * Math.PI) / 360
/** A geofence with its centre this many metres north of `centre`. */
const fence = (identifier: string, metres: number, radius = 100): GeofenceRegion => ({
  identifier,
  latitude: centre.latitude + metres / metresPerDegree,
  longitude: centre.longitude,
  radius,
  state: 'unknown',
})

test.each<[string, Coordinates, Coordinates, number]>([
  ['a degree of latitude', { latitude: 10, longitude: 20 }, { latitude: 11, longitude: 20 }, 111_195],
  ['a degree of longitude at 60° north', { latitude: 60, longitude: 20 }, { latitude: 60, longitude: 21 }, 55_597],
  ['across the date line', { latitude: 0, longitude: 179.5 }, { latitude: 0, longitude: -179.5 }, 111_195],
  ['to the other side of the earth', { latitude: 0, longitude: 0 }, { latitude: 0, longitude: 180 }, 20_015_087],
  ['the same place', centre, centre, 0],
])('measures the distance: %s', (_, from, to, metres) => {
  expect(Math.round(getDistanceInMetres(from, to))).toBe(metres)
})

test('a place on the edge is inside', () => {
  const far = fence('edge', 500)
  const edge = { ...far, radius: getDistanceInMetres(centre, far) }
  expect(getDistanceToGeofenceBoundaryInMetres(centre, edge)).toBe(0)
  expect(isLocationInsideGeofence(centre, edge)).toBe(true)
  expect(getDistanceToGeofenceBoundaryInMetres(centre, far)).toBeCloseTo(400)
  expect(getGeofencesContainingLocation(centre, [far, edge, { ...edge, radius: undefined as never }])).toEqual([edge])
})

describe('the selected geofences', () => {
  const many = (kind: 'venue' | 'geofence:A', count: number) =>
    Array.from({ length: count }, (_, index) => fence(`${kind}:${index}`, 1000 * (count - index)))
  const chosen = (fences: GeofenceRegion[], place?: Coordinates, priorities: Record<string, number> = {}) => {
    const metadata = Object.fromEntries(Object.entries(priorities).map(([identifier, priority]) => [identifier, { priority }]))
    return selectGeofencesForRegistration(fences, place, metadata as unknown as GeofenceMetadataMap).map(({ identifier }) => identifier)
  }

  test('are 19 venues, nearest first, and the circle around the device', () => {
    const names = chosen([...many('geofence:A', 5), ...many('venue', 25)], centre)
    expect(names).toHaveLength(20)
    expect([names[0], names[18], names[19]]).toEqual(['venue:24', 'venue:6', 'dynamic-user-location'])
  })

  test('include other geofences if there are few venues', () => {
    const names = chosen([...many('geofence:A', 30), ...many('venue', 3)], centre)
    expect(names).toHaveLength(20)
    expect(names.slice(0, 5)).toEqual(['venue:2', 'venue:1', 'venue:0', 'dynamic-user-location', 'geofence:A:29'])
  })

  test('keep their order if the position and the priorities are unknown', () => {
    expect(chosen([...many('geofence:A', 2), ...many('venue', 2)])).toEqual(['venue:0', 'venue:1', 'geofence:A:0', 'geofence:A:1'])
    expect(chosen(many('venue', 25))).toHaveLength(20)
  })

  test('are sorted by priority, then by distance; an invalid priority counts as the highest, and -1 excludes all but venues', () => {
    const priorities = { 'venue:0': 5, 'venue:1': -1, 'venue:2': 150, 'geofence:A:0': 2.5, 'geofence:A:1': -1, 'geofence:A:2': 99 }
    expect(chosen([...many('venue', 3), ...many('geofence:A', 3)], centre, priorities)).toEqual([
      'venue:2',
      'venue:0',
      'venue:1',
      'dynamic-user-location',
      'geofence:A:0',
      'geofence:A:2',
    ])
  })
})

test('builds the geofences of a venue, and skips invalid ones', () => {
  const center = { lat: 1, lon: 2 }
  const { geofenceData, geofenceMetadata } = buildVenueGeofencingData({
    id: 'A',
    location: { center, reportThresholdInsideMeters: 40_000_001 },
    geofences: [
      { id: 'gate', center: { latitude: 3, longitude: 4 }, radius: 50, reportThresholdInsideMeters: 1 },
      { id: 7, center },
      { center },
      { id: 'nowhere', center: { lat: 3 } },
    ],
  })
  expect(geofenceData).toEqual([
    { identifier: 'venue:A', latitude: 1, longitude: 2, radius: 1000, state: 'unknown' },
    { identifier: 'geofence:A:gate', latitude: 3, longitude: 4, radius: 50, state: 'unknown' },
    { identifier: 'geofence:A:7', latitude: 1, longitude: 2, radius: 1000, state: 'unknown' },
  ])
  expect(Object.values(geofenceMetadata).map((fence) => [fence.originalIdentifier, fence.reportThresholdInsideMeters])).toEqual([
    ['venue', undefined],
    ['gate', 1],
    ['7', undefined],
  ])
})

test.each([
  ['venue:A', 'venue'],
  ['venue', 'venue'],
  ['geofence:A:gate:2', 'gate:2'],
  ['gate', 'gate'],
  [undefined, undefined],
])('%s has the platform name %s', (identifier, name) => {
  expect(getOriginalIdentifierFallback(identifier)).toBe(name)
})
