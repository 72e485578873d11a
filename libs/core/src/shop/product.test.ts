import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { fetchProductDataAsync, selectProductList } from './product'

const replies: (object | number)[] = []
const server = localServer(() => replies.shift())

test('each venue keeps its products until a response replaces them', async () => {
  const { store, enter } = await startApp({ baseUrl: server.origin })
  async function fetchIn(venueId: string, ...given: (object | number)[]) {
    enter(venueId)
    replies.push(...given)
    for (const _ of given) await store.dispatch(fetchProductDataAsync()).unwrap()
    return selectProductList(store.getState())
  }
  expect(await fetchIn('ZANO_CR', ['day'], 204, 500)).toEqual(['day'])
  expect(await fetchIn('ZANO_MV', 500)).toBeUndefined()
  expect(await fetchIn('ZANO_CR')).toEqual(['day'])
  expect(await fetchIn('ZANO_CR', [])).toEqual([])
})
