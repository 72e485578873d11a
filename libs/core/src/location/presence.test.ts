import { fetchVenueDataAsync } from '@core/venues/venue'
import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { act, renderHook } from '@testing-library/react-native'
import { buildVenueGeofencingData } from './geofencing'
import { getVenuePresenceForLocation } from './getVenuePresenceForLocation'
import { askForLocation, useUserLocation } from './useUserLocation'
import { useVenuePresence } from './useVenuePresence'

const parkPosition = { latitude: 39.2, longitude: -103.9 }
const city = { latitude: 40, longitude: -103.9 }

const circle = (id: string, { latitude, longitude } = parkPosition) =>
  buildVenueGeofencingData({ id, location: { center: { lat: latitude, lon: longitude }, radius: 900 } }).geofenceData

async function start(venue?: string) {
  const { store, enter, wrapper } = await startApp({ venue })
  store.dispatch(fetchVenueDataAsync.fulfilled({ ZANO_CR: { geofencingData: circle('ZANO_CR') }, ZANO_MV: {} }, '', undefined))
  const { result, unmount } = renderHook(() => ({ ...useVenuePresence(), ...useUserLocation() }), { wrapper })
  const waitForStatus = (status: string) => waitUntil(`the status is "${status}"`, () => result.current.status === status)
  return { enter, waitForStatus, unmount, now: () => result.current }
}

test('follows the guest’s position, the selected venue and the phone’s location settings', async () => {
  phone.permissions.location = 'granted'
  const { enter, waitForStatus, now } = await start('ZANO_CR')
  expect(now()).toMatchObject({ status: 'checking', venueId: 'ZANO_CR' })
  act(() => phone.moveTo(parkPosition))
  await waitForStatus('inVenue')
  act(() => phone.moveTo(city))
  await waitForStatus('outOfVenue')
  act(() => phone.moveTo(parkPosition))

  // this venue has no known circle
  enter('ZANO_MV')
  await waitForStatus('outOfVenue')
  enter()
  await waitForStatus('unknown')
  enter('ZANO_CR')
  await waitForStatus('inVenue')

  act(() => phone.setAppState('background'))
  phone.locationIsOn = false
  act(() => phone.setAppState('active'))
  await waitForStatus('locationDisabled')
  expect(now()).toMatchObject({ isLocationDisabled: true, coords: undefined })
})

test('does not ask for the permission', async () => {
  // the guest would allow it
  phone.answers.location = 'granted'
  phone.moveTo(parkPosition)
  const { now } = await start('ZANO_CR')
  await waitUntil('the permission is known', () => now().hasLocationPermission === false)
  expect(now()).toMatchObject({ status: 'checking', isLocationDisabled: true, coords: undefined })
  expect(phone.permissions.location).toBe('askable')
})

test('finds the guest after they grant the permission on another screen', async () => {
  phone.answers.location = 'granted'
  phone.moveTo(parkPosition)
  const { waitForStatus, now } = await start('ZANO_CR')
  await waitUntil('the permission is known', () => now().hasLocationPermission === false)
  await askForLocation()
  await waitForStatus('inVenue')
})

test('all screens share one position watch, which ends when the last of them unmounts', async () => {
  phone.permissions.location = 'granted'
  phone.moveTo(parkPosition)
  const watches = () => phone.moved.count
  const [one, other] = [await start('ZANO_CR'), await start('ZANO_CR')]
  await waitUntil('the watch has started', () => watches() === 1)
  one.unmount()
  expect(watches()).toBe(1)
  other.unmount()
  expect(watches()).toBe(0)
  act(() => phone.setAppState('background'))
  act(() => phone.setAppState('active'))
  expect(watches()).toBe(0)
})

const [a, b] = [{ venueId: 'A' }, { venueId: 'B' }]
const both = [...circle('A'), ...circle('B')]

test.each([
  ['the first in the list if two contain the guest', { availableVenues: [b, a], geofences: both }, { status: 'inVenue', venueId: 'B' }],
  ['the selected venue, even if it is not available', { selectedVenue: b, geofences: both }, { status: 'inVenue', venueId: 'B' }],
  ['any venue, if none is given', { geofences: both }, { status: 'inVenue', venueId: 'A' }],
  ['no venue, if none is near', { availableVenues: [a], geofences: circle('A', city) }, { status: 'outOfVenue' }],
  ['"unknown", if no venue has a circle', { availableVenues: [a], geofences: circle('B') }, { status: 'unknown' }],
  ['"unknown", without a position', { geofences: both, userLocation: undefined }, { status: 'unknown' }],
])('returns %s', (_, given, presence) => {
  expect(getVenuePresenceForLocation({ availableVenues: [], userLocation: parkPosition, ...given })).toEqual(presence)
})
