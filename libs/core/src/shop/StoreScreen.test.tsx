import { fetchStoreConfigAsync } from '@core/state/content/dynamicConfig'
import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { startApp } from '@testing/startApp'
import { act, screen } from '@testing-library/react-native'
import { StoreScreen } from './StoreScreen'

const replies: (object | number)[] = []
const server = localServer(() => replies.shift())

test('shows that there are no products only after the request has ended', async () => {
  const { store, renderScreen } = await startApp({ venue: 'ZANO_CR', cmsBaseURL: server.origin })
  await renderScreen(<StoreScreen />)
  const emptyMessage = () => screen.queryByText(/No featured packages/)
  expect(emptyMessage()).toBeNull()

  const fetchWithReply = (reply: object | number) => {
    replies.push(reply)
    return act(() => store.dispatch(fetchStoreConfigAsync()))
  }
  await fetchWithReply(500)
  expect(logged('error')).toHaveLength(1)
  expect(emptyMessage()).toBeOnTheScreen()

  await fetchWithReply({ venues: [{ venueId: 'ZANO_CR', store: { categories: [{ id: 1, cards: [{ id: 1, title: 'Day ticket' }] }] } }] })
  expect(emptyMessage()).toBeNull()
  expect(screen.getByText('Day ticket')).toBeOnTheScreen()
})
