import { selectAuthUserId } from '@core/state/session/auth'
import { setToken } from '@core/state/session/authActions'
import { startApp } from '@testing/startApp'
import { fetchOfVenue } from './venueScoped'
import { selectVenueId } from './venueSelection'

test('one request serves all who ask for a venue meanwhile, but each guest has his own', async () => {
  const { store, enter } = await startApp()
  const signIn = (uuid: string) => store.dispatch(setToken({ token: { accessToken: `e30.${btoa(JSON.stringify({ uuid }))}.` } }))
  const asked: string[] = []
  const fetchRights = fetchOfVenue('rights/fetch', 'rights', async (venueId, { getState }) => {
    asked.push(`${venueId} ${selectAuthUserId(getState())}`)
    return { rights: asked.at(-1) }
  })
  const ask = () => store.dispatch(fetchRights()).unwrap()

  signIn('mara')
  enter('ZANO_CR')
  const flights = [ask(), ask()]
  enter('ZANO_MV')
  flights.push(ask())
  signIn('noor')
  flights.push(ask())
  expect((await Promise.all(flights)).map(({ rights }) => rights)).toEqual(['ZANO_CR mara', 'ZANO_CR mara', 'ZANO_MV mara', 'ZANO_MV noor'])
  expect(asked).toHaveLength(3)
})

const fail = (error: unknown): never => {
  throw error
}

test.each([
  ['brings nothing', {}, { payload: { venueId: 'ZANO_ZAL' } }],
  ['brings what stands in for it', { orElse: () => ({ rides: null }) }, { payload: { venueId: 'ZANO_ZAL', rides: null } }],
  ['fails where a caller wants to know', { orElse: fail }, { error: { message: 'No connection' } }],
  ['is not even sent without a venue', { selectId: selectVenueId }, { error: { message: "can't fetch rides w/o venue id set" } }],
])('a request that cannot succeed %s', async (_, exceptions, end) => {
  const { store } = await startApp()
  const load = (): Promise<{ rides: string[] | null }> => Promise.reject(new Error('No connection'))
  expect(await store.dispatch(fetchOfVenue('rides/fetch', 'rides', load, exceptions)())).toMatchObject(end)
})
