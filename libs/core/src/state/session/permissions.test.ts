import type { AppFeature } from '@core/state/store/features'
import * as permission from '@device/permission'
import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { checkAndRequestPermissions, requestNeededPermissions, withLocationFirst } from './permissions'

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
])('%j asks for %j', async (features, questions) => {
  phone.answers.notifications = 'refused'
  expect(await askFor(features)).toEqual(questions)
})

test('what is granted is not asked for again', async () => {
  phone.permissions.location = 'granted'
  expect(await askFor(['VEVEDEDU'])).toEqual(['locationAlways'])
})

test('a question that fails ends the walk', async () => {
  asked.mockRejectedValueOnce(new Error('no service'))
  expect(await askFor(['EXPERIENCE'])).toEqual(['notifications'])
})

test('the answer of a single question', async () => {
  phone.answers.photos = 'granted'
  phone.answers.camera = 'refused'
  expect(await checkAndRequestPermissions('cameraroll')).toBe(true)
  expect(await checkAndRequestPermissions('camera')).toBe(false)
  expect(await checkAndRequestPermissions('bluetooth')).toBe(false)
  expect(asked).toHaveBeenCalledTimes(2)
})

test('background location comes after location', () => {
  expect(withLocationFirst(['locationAlways', 'location', 'camera'])).toEqual(['location', 'camera', 'locationAlways'])
  expect(withLocationFirst(['locationAlways', 'camera'])).toEqual(['locationAlways', 'camera'])
})
