import type { TipboardPoi } from '../records/TipboardPoi'
import { resolvePoiStatus } from '../status/resolvePoiStatus'
import { groupPois } from './groupPois'
import { haversineMetres } from './haversineMetres'
import { poiDistanceFromGuestMetres } from './poiDistanceFromGuestMetres'
import { type PoiSortKey, resolveInitialSortKey, sortPois } from './sortPois'
import { anyPoiHasTandri } from './tandri'

const live = (value: object) => [{ id: 'internalLegacyCurrentStatus', value }]
// only main categories have images
const images = [{ src: 'a.png' }]

const pois: TipboardPoi[] = [
  { id: 'closed', title: 'Wheel', extensions: live({ operationalStatus: 'CLOSED', waitTime: 1 }), location: { lat: 3, lng: 0 } },
  { id: 'five', title: '', name: 'Élan', extensions: live({ operationalStatus: 'OPEN', waitTime: 5 }), tandri: { attractionId: 'a' } },
  { id: 'silent', name: 'Fog', location: { lat: 1, lon: 0 }, tandri: { attractionState: 'now', productState: 'available' } },
  { id: 'none', title: 'Dunes', extensions: live({ operationalStatus: 'OPEN', waitTime: 0 }), tandri: { attractionState: 'later' } },
]

test.each<[PoiSortKey, string]>([
  ['default', 'closed five silent none'],
  ['name', 'none five silent closed'],
  ['waitTime', 'none five closed silent'],
  ['distance', 'silent closed five none'],
  ['fastTrack', 'silent none closed five'],
  ['nextEvent', 'five closed silent none'],
])('sorted by "%s", the order of the places is %s', (key, order) => {
  const nextSchedule = { eventId: 'show', start: '2026-07-04T10:00' }
  const sorted = sortPois(pois, key, {
    resolveStatus: (poi) => resolvePoiStatus(poi),
    getEvents: ({ id }) => (id === 'five' ? [{ event: { id: 'show' }, schedules: [nextSchedule], nextSchedule }] : []),
    getDistance: (poi) => poiDistanceFromGuestMetres(poi, { lat: 0, lon: 0 }),
  })
  expect(sorted.map(({ id }) => id).join(' ')).toBe(order)
})

test('the initial order is the one in the link if it is valid; "distance" also needs the location of the guest', () => {
  const wantedKeys = ['fastTrack', 'distance', 'Distance', undefined]
  expect(wantedKeys.map((key) => resolveInitialSortKey(key, false))).toEqual(['fastTrack', 'default', 'default', 'default'])
  expect(resolveInitialSortKey('distance', true)).toBe('distance')
})

test('finds out whether the virtual queue includes any of the places', () => {
  expect(anyPoiHasTandri([pois[1]!])).toBe(true)
  expect(anyPoiHasTandri([pois[0]!])).toBe(false)
})

test('measures distances in metres: a degree of latitude is 111 km long', () => {
  expect(haversineMetres({ lat: 0, lon: 0 }, { lat: 1, lon: 0 })).toBeCloseTo(111_195, 0)
})

const tagged: TipboardPoi[] = [
  {
    id: 'a',
    displayCategories: [
      { id: 'thrill', label: 'Thrill' },
      { id: 'rides', label: 'Rides', images },
    ],
    extensions: live({ operationalStatus: 'OPEN' }),
  },
  {
    id: 'b',
    displayCategories: [{ id: 'food', label: 'Food' }],
    attributes: [{ label: 'For', value: [{ label: 'Kids' }, { id: 'all' }] }],
  },
  { id: 'c' },
  { id: 'd', displayCategories: [{ id: 'rides', label: 'Other name', images }] },
]

test.each<[string | null, unknown[]]>([
  [
    'displayCategories.label',
    [
      ['Food', 'b', '0/1'],
      ['Rides', 'ad', '1/2'],
      ['Other', 'c', '0/1'],
    ],
  ],
  [
    'attributes.For',
    [
      ['Kids, all', 'b', '0/1'],
      ['Other', 'acd', '1/3'],
    ],
  ],
  ['mountainArea', [['', 'abcd', '1/4']]],
  [null, [['', 'abcd', '1/4']]],
])('groups places by the path %s', (path, expected) => {
  const groups = groupPois(tagged, path, (poi) => resolvePoiStatus(poi))
  expect(
    groups.map(({ label, pois: own, openCount, totalCount }) => [label, own.map(({ id }) => id).join(''), `${openCount}/${totalCount}`]),
  ).toEqual(expected)
})
