import { clock } from '@testing/clock'
import { config } from '@testing/config'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { until } from '@testing/until'
import { authFetchAccountProfileAsync } from './accountProfile'
import { sessionFound, setToken } from './authActions'

let answer: object | number
const platform = localServer(() => answer)

test('the late answer of another account does not keep the name of this one away', async () => {
  const { store } = await startApp({ baseUrl: platform.origin, auth: { ...config.auth!, deleteAccountUrl: '/me' } })
  function signIn(uuid: string) {
    const claims = { uuid, amr: 'pwd', exp: 4e9 }
    store.dispatch(setToken({ token: { accessToken: `e30.${btoa(JSON.stringify(claims))}.` } }))
    store.dispatch(sessionFound({ allowCredentialed: true }))
    return store.dispatch(authFetchAccountProfileAsync())
  }
  const profileOf = (value: string) => ({ profile: { firstName: { value } } })

  let handOut = () => {}
  answer = new Promise((late) => {
    handOut = () => late(profileOf('Mara'))
  })
  const late = signIn('mara')
  await until('it has been asked', () => platform.asked.length)
  answer = 500
  await signIn('noor')
  handOut()
  await late
  answer = profileOf('Noor')
  await clock.pass(30_000)
  await until('the name is there', () => store.getState().user.userName === 'Noor')
})
