import { clock } from '@testing/clock'
import { config } from '@testing/config'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { authFetchAccountProfileAsync, saveUserName } from './accountProfile'
import { clearAll, sessionFound, setToken } from './authActions'
import { selectAccountName, selectUserName } from './user'

let answer: object | number
const platform = localServer(() => answer)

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
  { given: 'before signing in', before: [], name: 'Mila' },
  { given: 'in the same account', before: ['lena'], name: 'Mila' },
  { given: 'in another account', before: ['mara'], name: undefined },
  { given: 'after signing out of another account', before: ['mara', 'nobody'], name: 'Mila' },
])('for an account without a name, a name entered $given shows as $name', async ({ before, name }) => {
  const { store, signIn } = await start()
  answer = profileOf('')
  for (const guest of before) guest === 'nobody' ? store.dispatch(clearAll()) : await signIn(guest)
  saveUserName(store, 'Mila')
  for (answer of [500, profileOf('')]) {
    await signIn('lena')
    expect(selectUserName(store.getState())).toBe(name)
  }
  expect(selectAccountName(store.getState())).toBeUndefined()
  answer = profileOf('Lena')
  await signIn('lena')
  expect([selectUserName(store.getState()), selectAccountName(store.getState())]).toEqual(['Lena', 'Lena'])
})

test('does not show the name of a previous account, and ignores a late reply for it', async () => {
  const { store, signIn } = await start()
  answer = profileOf('Mara')
  await signIn('mara')
  let sendReply = () => {}
  answer = new Promise((late) => {
    sendReply = () => late(profileOf('Mara'))
  })
  const late = signIn('mara')
  await waitUntil('the profile has been requested', () => platform.requests.length > 1)
  answer = 500
  const signedIn = signIn('noor')
  expect(selectUserName(store.getState())).toBeUndefined()
  await signedIn
  sendReply()
  await late
  answer = profileOf('Noor')
  await clock.pass(30_000)
  await waitUntil('the new name has loaded', () => store.getState().user.userName === 'Noor')
})
