import { setToken } from '@core/state/session/authActions'
import { authUpdateAsync } from '@core/state/session/authUpdate'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { migrateAnonymousPreferencesAsync } from './preferenceMigration'
import { answersGiven, recordAnonymousPreferenceSelections } from './userPreferences'
import { postUserTagsAsync } from './userTags'

/** What the service has, and what comes between it and the next list. */
let thrill: string | undefined
let way: Promise<number> | undefined
const server = localServer(async ({ method, body }) => {
  if (method !== 'POST') return 404
  const status = (await way) ?? 204
  if (status === 204) thrill = (body as { tagValue: string }[])[0]?.tagValue
  return status
})

/** What the guest said first is on its way, and does not arrive before he says so. */
async function start(sayFirst: (app: Awaited<ReturnType<typeof startApp>>) => Promise<unknown>) {
  const app = await startApp({ baseUrl: server.origin, features: ['LOGIN'] })
  const claims = btoa(JSON.stringify({ uuid: 'mara', exp: 9e9, amr: ['pwd'] }))
  app.store.dispatch(setToken({ token: { accessToken: `x.${claims}.x` } }))
  app.store.dispatch(authUpdateAsync.fulfilled({ success: true, allowCredentialed: true }, ''))
  let end = (_: number) => {}
  way = new Promise((arrived) => {
    end = arrived
  })
  const first = sayFirst(app)
  await waitUntil('it is on its way', () => server.asked.some(({ method }) => method === 'POST'))
  way = undefined
  return {
    ...app,
    arrive() {
      end(204)
      return first
    },
  }
}

const answer = (tagValue: string) => [{ tagKey: 'thrill', tagValue }]

test('an answer waits only briefly for an earlier one that the network has swallowed, and stays the last word when that arrives after all', async () => {
  const { store, arrive } = await start(({ store }) => store.dispatch(postUserTagsAsync(answer('wild'))))
  const newer = store.dispatch(postUserTagsAsync(answer('calm'))).unwrap()
  await clock.pass(5000)
  await newer
  expect(thrill).toBe('calm')
  await arrive()
  expect(thrill).toBe('wild')
  await waitUntil('the newer one is there again', () => thrill === 'calm')
})

test('an answer that could not be saved while those from before the sign-in were on their way follows them', async () => {
  const { store, arrive } = await start(({ store }) => {
    const selections = [{ tagKey: 'thrill', tagValues: ['wild'] }]
    store.dispatch(recordAnonymousPreferenceSelections({ anonymousUserId: 'guest', selections }))
    return store.dispatch(migrateAnonymousPreferencesAsync())
  })
  store.dispatch(answersGiven({ userId: 'mara', answers: answer('calm') }))
  way = Promise.resolve(500)
  const newer = store.dispatch(postUserTagsAsync(answer('calm')))
  await clock.pass(5000)
  expect((await newer).meta.requestStatus).toBe('rejected')
  way = undefined
  await arrive()
  expect(thrill).toBe('calm')
  expect(store.getState().userPreferences.pendingAnonymousPreferenceMigration).toBeUndefined()
  logged('error')
})
