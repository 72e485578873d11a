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

/** The tag that the platform has saved, and the delayed status of the next request. */
let thrill: string | undefined
let delayedStatus: Promise<number> | undefined
const server = localServer(async ({ method, body }) => {
  if (method !== 'POST') return 404
  const status = (await delayedStatus) ?? 204
  if (status === 204) thrill = (body as { tagValue: string }[])[0]?.tagValue
  return status
})

/** Starts the app with a pending first request, which the platform does not process until `arrive` is called. */
async function start(sendFirst: (app: Awaited<ReturnType<typeof startApp>>) => Promise<unknown>) {
  const app = await startApp({ baseUrl: server.origin, features: ['LOGIN'] })
  const claims = btoa(JSON.stringify({ uuid: 'mara', exp: 9e9, amr: ['pwd'] }))
  app.store.dispatch(setToken({ token: { accessToken: `x.${claims}.x` } }))
  app.store.dispatch(authUpdateAsync.fulfilled({ success: true, allowCredentialed: true }, ''))
  let resolveStatus = (_: number) => {}
  delayedStatus = new Promise((resolve) => {
    resolveStatus = resolve
  })
  const first = sendFirst(app)
  await waitUntil('the request has been sent', () => server.requests.some(({ method }) => method === 'POST'))
  delayedStatus = undefined
  return {
    ...app,
    arrive() {
      resolveStatus(204)
      return first
    },
  }
}

const answer = (tagValue: string) => [{ tagKey: 'thrill', tagValue }]

test('does not wait long for an earlier request that hangs, and sends the newer answer again after it', async () => {
  const { store, arrive } = await start(({ store }) => store.dispatch(postUserTagsAsync(answer('wild'))))
  const newer = store.dispatch(postUserTagsAsync(answer('calm'))).unwrap()
  await clock.pass(5000)
  await newer
  expect(thrill).toBe('calm')
  await arrive()
  expect(thrill).toBe('wild')
  await waitUntil('the newer answer has been sent again', () => thrill === 'calm')
})

test('sends an unsaved answer again after the pending migration of the answers from before the sign-in', async () => {
  const { store, arrive } = await start(({ store }) => {
    const selections = [{ tagKey: 'thrill', tagValues: ['wild'] }]
    store.dispatch(recordAnonymousPreferenceSelections({ anonymousUserId: 'guest', selections }))
    return store.dispatch(migrateAnonymousPreferencesAsync())
  })
  store.dispatch(answersGiven({ userId: 'mara', answers: answer('calm') }))
  delayedStatus = Promise.resolve(500)
  const newer = store.dispatch(postUserTagsAsync(answer('calm')))
  await clock.pass(5000)
  expect((await newer).meta.requestStatus).toBe('rejected')
  delayedStatus = undefined
  await arrive()
  expect(thrill).toBe('calm')
  expect(store.getState().userPreferences.pendingAnonymousPreferenceMigration).toBeUndefined()
  logged('error')
})
