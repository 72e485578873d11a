import type { RootState } from '@core/frame/start/createAppStore'
import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import user, { selectAccountProfileLoaded, setUserAvatar, setUserName, syncAuthenticatedUserProfile } from './user'

const mara = {
  userId: 'mara',
  userName: 'Mara',
  userLastName: 'Lind',
  userEmail: 'mara@example.com',
  userPhoneNumber: '555',
  accountProfileLoaded: true,
}

test('a new account replaces the whole profile of the previous one except the avatar', () => {
  const before = [setUserAvatar('fox.svg'), syncAuthenticatedUserProfile(mara), setUserName('')].reduce(user.reducer, undefined)
  expect(before).toEqual({ ...mara, userAvatar: 'fox.svg' })
  const after = user.reducer(before, syncAuthenticatedUserProfile({ userId: 'tove' }))
  expect(after).toEqual({ userId: 'tove', userAvatar: 'fox.svg', accountProfileLoaded: false })
})

test.each([
  ['mara', true],
  ['tove', false],
  [null, false],
])('while %s is signed in, the profile of mara counts as loaded: %s', (userId, counts) => {
  expect(selectAccountProfileLoaded({ user: mara, auth: { userId } } as RootState)).toBe(counts)
})

test('does not persist contact details', async () => {
  const { store, persistor } = await startApp()
  store.dispatch(syncAuthenticatedUserProfile(mara))
  store.dispatch(setUserAvatar('fox.svg'))
  await persistor.flush()
  const { _persist, ...stored } = JSON.parse(phone.stored.get('persist:user') ?? '')
  expect(stored).toEqual({ userId: '"mara"', userName: '"Mara"', userAvatar: '"fox.svg"' })
})
