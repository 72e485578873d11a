import { createAppStore } from '@core/frame/start/createAppStore'
import { setSelectedVenue } from '@core/state/content/venueSelection'
import { config, venues } from '@testing/config'
import { startTestServer } from '@testing/testServer'
import { fetchProductDataAsync, selectProductList } from './product'

test('each venue keeps its last products until others arrive', async () => {
  const replies: (object | number)[] = []
  const { origin, stop } = await startTestServer((_, response) => {
    const reply = replies.shift()
    response.writeHead(typeof reply === 'number' ? reply : 200).end(typeof reply === 'number' ? undefined : JSON.stringify(reply))
  })
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate'] })
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const { store } = createAppStore({ ...config, baseUrl: origin }, venues)
  const [cindora, marivel] = venues

  async function fetchIn(venue = cindora!, ...given: (object | number)[]) {
    store.dispatch(setSelectedVenue(venue))
    replies.push(...given)
    for (const _ of given) await store.dispatch(fetchProductDataAsync()).unwrap()
    return selectProductList(store.getState())
  }
  expect(await fetchIn(cindora, ['day'], 204, 500)).toEqual(['day'])
  expect(await fetchIn(marivel, 500)).toBeUndefined()
  expect(await fetchIn(cindora)).toEqual(['day'])
  expect(await fetchIn(cindora, [])).toEqual([])
  jest.useRealTimers()
  await stop()
})
