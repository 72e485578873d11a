import { clock } from '@testing/clock'
import { config } from '@testing/config'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { authFetchAccountProfileAsync, saveUserName } from './accountProfile'
import { clearAll, sessionFound, setToken } from './authActions'
import { selectAccountName, selectUserName } from './user'

let reply: object | number
const platform = localServer(() => reply)

async function start() {
  const { store } = await startApp({ baseUrl: platform.origin, auth: { ...config.auth!, deleteAccountUrl: '/me' } })
  function signIn(uuid: string) {
    const claims = { uuid, amr: 'pwd', exp: 4e9 }
    store.dispatch(setToken({ token: { accessToken: `e30.${btoa(JSON.stringify(claims))}.` } }))
    store.dispatch(sessionFound({ allowCredentialed: true }))
    return store.dispatch(authFetchAccountProfileAsync())
  }
  return { store, signIn }
}
const profileOf = (value: string) => ({ profile: { firstName: { value } } })

test.each([
  { entered: 'before signing in', earlierGuests: [], isShown: true },
  { entered: 'in the same account', earlierGuests: ['lena'], isShown: true },
  { entered: 'in another account', earlierGuests: ['mara'], isShown: false },
  { entered: 'after signing out of another account', earlierGuests: ['mara', 'signed out'], isShown: true },
])('an account without a name shows a name that was entered $entered: $isShown', async ({ earlierGuests, isShown }) => {
  const { store, signIn } = await start()
  reply = profileOf('')
  for (const guest of earlierGuests) guest === 'signed out' ? store.dispatch(clearAll()) : await signIn(guest)
  saveUserName(store, 'Mila')
  for (reply of [500, profileOf('')]) {
    await signIn('lena')
    expect(selectUserName(store.getState())).toBe(isShown ? 'Mila' : undefined)
  }
  expect(selectAccountName(store.getState())).toBeUndefined()
  reply = profileOf('Lena')
  await signIn('lena')
  expect([selectUserName(store.getState()), selectAccountName(store.getState())]).toEqual(['Lena', 'Lena'])
})

test('does not show the name of a previous account, and ignores a late reply for it', async () => {
  const { store, signIn } = await start()
  reply = profileOf('Mara')
  await signIn('mara')
  let sendReply = () => {}
  reply = new Promise((resolve) => {
    sendReply = () => resolve(profileOf('Mara'))
  })
  const late = signIn('mara')
  await waitUntil('the profile has been requested', () => platform.requests.length > 1)
  reply = 500
  const signedIn = signIn('noor')
  expect(selectUserName(store.getState())).toBeUndefined()
  await signedIn
  sendReply()
  await late
  reply = profileOf('Noor')
  await clock.pass(30_000)
  await waitUntil('the new name has loaded', () => store.getState().user.userName === 'Noor')
})
