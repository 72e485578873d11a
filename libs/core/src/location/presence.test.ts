import { fetchVenueDataAsync } from '@core/venues/venue'
import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { act, renderHook } from '@testing-library/react-native'
import { buildVenueGeofencingData } from './geofencing'
import { getVenuePresenceForLocation } from './getVenuePresenceForLocation'
import { askForLocation, useUserLocation } from './useUserLocation'
import { useVenuePresence } from './useVenuePresence'

const lake = { latitude: 39.2, longitude: -103.9 }
const city = { latitude: 40, longitude: -103.9 }

const circle = (id: string, { latitude, longitude } = lake) =>
  buildVenueGeofencingData({ id, location: { center: { lat: latitude, lon: longitude }, radius: 900 } }).geofenceData

async function start(venue?: string) {
  const { store, enter, wrapper } = await startApp({ venue })
  store.dispatch(fetchVenueDataAsync.fulfilled({ ZANO_CR: { geofencingData: circle('ZANO_CR') }, ZANO_MV: {} }, '', undefined))
  const { result, unmount } = renderHook(() => ({ ...useVenuePresence(), ...useUserLocation() }), { wrapper })
  const becomes = (status: string) => waitUntil(`the guest is "${status}"`, () => result.current.status === status)
  return { enter, becomes, unmount, now: () => result.current }
}

test('presence follows the guest, his venue and the switches of his phone', async () => {
  phone.permissions.location = 'granted'
  const { enter, becomes, now } = await start('ZANO_CR')
  expect(now()).toMatchObject({ status: 'checking', venueId: 'ZANO_CR' })
  act(() => phone.moveTo(lake))
  await becomes('inVenue')
  act(() => phone.moveTo(city))
  await becomes('outOfVenue')
  act(() => phone.moveTo(lake))

  // no circle of it is known
  enter('ZANO_MV')
  await becomes('outOfVenue')
  enter()
  await becomes('unknown')
  enter('ZANO_CR')
  await becomes('inVenue')

  act(() => phone.turn('background'))
  phone.locationIsOn = false
  act(() => phone.turn('active'))
  await becomes('locationDisabled')
  expect(now()).toMatchObject({ isLocationDisabled: true, coords: undefined })
})

test('a guest who was not asked yet is not asked here', async () => {
  phone.answers.location = 'granted'
  phone.moveTo(lake)
  const { now } = await start('ZANO_CR')
  await waitUntil('the permission is known', () => now().hasLocationPermission === false)
  expect(now()).toMatchObject({ status: 'checking', isLocationDisabled: true, coords: undefined })
  expect(phone.permissions.location).toBe('askable')
})

test('who allows his position on another screen is found here too', async () => {
  phone.answers.location = 'granted'
  phone.moveTo(lake)
  const { becomes, now } = await start('ZANO_CR')
  await waitUntil('the permission is known', () => now().hasLocationPermission === false)
  await askForLocation()
  await becomes('inVenue')
})

test('all screens share one watch, which ends with the last of them', async () => {
  phone.permissions.location = 'granted'
  phone.moveTo(lake)
  const watches = () => phone.moved.count
  const [one, other] = [await start('ZANO_CR'), await start('ZANO_CR')]
  await waitUntil('the phone is watched', () => watches() === 1)
  one.unmount()
  expect(watches()).toBe(1)
  other.unmount()
  expect(watches()).toBe(0)
  act(() => phone.turn('background'))
  act(() => phone.turn('active'))
  expect(watches()).toBe(0)
})

const [a, b] = [{ venueId: 'A' }, { venueId: 'B' }]
const both = [...circle('A'), ...circle('B')]

test.each([
  ['the first of two venues around him', { availableVenues: [b, a], geofences: both }, { status: 'inVenue', venueId: 'B' }],
  ['the chosen one that is not on offer', { selectedVenue: b, geofences: both }, { status: 'inVenue', venueId: 'B' }],
  ['any, where none is given', { geofences: both }, { status: 'inVenue', venueId: 'A' }],
  ['none around him', { availableVenues: [a], geofences: circle('A', city) }, { status: 'outOfVenue' }],
  ['none with a circle', { availableVenues: [a], geofences: circle('B') }, { status: 'unknown' }],
  ['without knowing where he is', { geofences: both, userLocation: undefined }, { status: 'unknown' }],
])('a guest is in %s', (_, given, presence) => {
  expect(getVenuePresenceForLocation({ availableVenues: [], userLocation: lake, ...given })).toEqual(presence)
})
