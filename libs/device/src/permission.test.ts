import * as Location from 'expo-location'
import * as Notifications from 'expo-notifications'
import { askPermission, checkPermission } from './permission'

jest.mock('expo-location', () => ({ getForegroundPermissionsAsync: jest.fn() }))
jest.mock('expo-notifications', () => ({ requestPermissionsAsync: jest.fn(), IosAuthorizationStatus: { DENIED: 1, PROVISIONAL: 3 } }))

test.each([
  ['granted', 'the guest has allowed', { status: 'granted', granted: true, canAskAgain: true }],
  // as Android reports notifications before the guest was ever asked
  ['askable', 'the system can still prompt for', { status: 'denied', granted: false, canAskAgain: true }],
  ['refused', 'the system does not prompt for again', { status: 'denied', granted: false, canAskAgain: false }],
])('returns "%s" for a permission that %s', async (permission, _case, response) => {
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue(response as Location.LocationPermissionResponse)
  expect(await checkPermission('location')).toBe(permission)
})

test('on iOS, treats notifications that are delivered quietly as granted', async () => {
  const response = { status: 'undetermined', granted: false, canAskAgain: true, ios: { status: 3 } }
  jest.mocked(Notifications.requestPermissionsAsync).mockResolvedValue(response as Notifications.NotificationPermissionsStatus)
  expect(await askPermission('notifications')).toBe('granted')
})
