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

test('an account that brings only its id leaves nothing of the former one but the avatar', () => {
  const before = [setUserAvatar('fox.svg'), syncAuthenticatedUserProfile(mara), setUserName('')].reduce(user.reducer, undefined)
  expect(before).toEqual({ ...mara, userAvatar: 'fox.svg' })
  const after = user.reducer(before, syncAuthenticatedUserProfile({ userId: 'tove' }))
  expect(after).toEqual({ userId: 'tove', userAvatar: 'fox.svg', accountProfileLoaded: false })
})

test.each([
  ['mara', true],
  ['tove', false],
  [null, false],
])('while %s is signed in, the profile of mara counts: %s', (userId, counts) => {
  expect(selectAccountProfileLoaded({ user: mara, auth: { userId } } as RootState)).toBe(counts)
})

test('contact details are not stored', async () => {
  const { store, persistor } = await startApp()
  store.dispatch(syncAuthenticatedUserProfile(mara))
  store.dispatch(setUserAvatar('fox.svg'))
  await persistor.flush()
  const { _persist, ...stored } = JSON.parse(phone.stored.get('persist:user') ?? '')
  expect(stored).toEqual({ userId: '"mara"', userName: '"Mara"', userAvatar: '"fox.svg"' })
})
