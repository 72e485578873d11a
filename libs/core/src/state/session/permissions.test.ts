import type { AppFeature } from '@core/state/store/features'
import * as permission from '@device/permission'
import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { checkAndRequestPermissions, orderLocationPermissions, requestNeededPermissions } from './permissions'

const asked = jest.spyOn(permission, 'askPermission')
beforeEach(() => asked.mockClear())

async function askFor(features: AppFeature[]) {
  const { store } = await startApp({ features })
  await store.dispatch(requestNeededPermissions())
  return asked.mock.calls.flat()
}

test.each<[AppFeature[], string[]]>([
  [['EXPERIENCE'], ['notifications', 'location', 'locationAlways']],
  [
    ['VEVEDEDU', 'EXPERIENCE'],
    ['location', 'locationAlways', 'notifications'],
  ],
  [['WEATHER', 'PLAN'], []],
])('for the features %j, requests %j', async (features, requested) => {
  // a refusal does not stop the following requests
  phone.answers.notifications = 'refused'
  expect(await askFor(features)).toEqual(requested)
})

test('does not request a permission that is already granted', async () => {
  phone.permissions.location = 'granted'
  expect(await askFor(['VEVEDEDU'])).toEqual(['locationAlways'])
})

test('requests no further permissions if a request fails', async () => {
  asked.mockRejectedValueOnce(new Error('no service'))
  expect(await askFor(['EXPERIENCE'])).toEqual(['notifications'])
})

test('returns whether a single permission is granted', async () => {
  phone.answers.photos = 'granted'
  phone.answers.camera = 'refused'
  expect(await checkAndRequestPermissions('cameraroll')).toBe(true)
  expect(await checkAndRequestPermissions('camera')).toBe(false)
  expect(await checkAndRequestPermissions('bluetooth')).toBe(false)
  expect(asked).toHaveBeenCalledTimes(2)
})

test('requests background location after location', () => {
  expect(orderLocationPermissions(['locationAlways', 'location', 'camera'])).toEqual(['location', 'camera', 'locationAlways'])
  expect(orderLocationPermissions(['locationAlways', 'camera'])).toEqual(['locationAlways', 'camera'])
})
