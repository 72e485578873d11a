import { setToken } from '@core/state/session/authActions'
import { currentScreens } from '@testing/currentScreens'
import { logged } from '@testing/logged'
import { startApp } from '@testing/startApp'
import { screen, userEvent } from '@testing-library/react-native'
import { Text } from 'react-native'
import type { TandriAction } from './tandriResources'
import { useTandriAction } from './useTandriAction'

const action = (key: string, fields: Partial<TandriAction>): TandriAction => ({ key, method: 'POST', href: 'http://queue/do', ...fields })
const actions = [
  action('reserve', { type: 'attraction_reserve_main' }),
  action('offer', { type: 'marketing', stage: 'attraction_reserve_main' }),
  action('upgrade', { type: 'marketing', tags: [{ name: 'attraction_upgrade' }] }),
  action('advert', { type: 'marketing', stage: 'elsewhere' }),
]

const ActionButton = ({ actionKey }: { actionKey: string }) => {
  const { executeTandriAction } = useTandriAction({ data: { id: 'ember' }, actions })
  return <Text onPress={() => executeTandriAction(actionKey)}>Press</Text>
}

const shopWithRidePages = { tandriStoreUrl: 'http://shop' }
const shopWithoutRidePages = { tandriStoreUrl: 'http://shop', tandriStoreV2Url: 'http://new' }

test.each([
  ['reserve', shopWithRidePages, /FastTrackMakeReservationScreen.*"attractionId":"ember"/],
  ['offer', shopWithRidePages, /FastTrackStoreScreen.*"http:\/\/shop\/\?jwt=e30\.e30\.#\/rides\/ember"/],
  // without a page for the ride, the app sells the offer on a screen of its own
  ['offer', shopWithoutRidePages, /FastTrackBuyAddOnScreen.*"attractionId":"ember"/],
  ['offer', {}, /FastTrackBuyAddOnScreen/],
  ['upgrade', shopWithRidePages, /FastTrackStoreScreen.*#\/rides\/ember"/],
  ['upgrade', shopWithoutRidePages, /FastTrackStoreScreen.*"http:\/\/new\/#\/shop\?authToken=e30\.e30\."/],
  // these open nothing
  ['upgrade', {}, /^HomeScreen$/],
  ['advert', shopWithRidePages, /^HomeScreen$/],
  ['unknown', shopWithRidePages, /^HomeScreen$/],
])('the action "%s" with the shop settings %j leads to %s', async (actionKey, mirvalo, screens) => {
  const { store, renderScreen } = await startApp({ venues: [{ venueId: 'A', brandId: 'a', name: 'A', mirvalo }], venue: 'A' })
  store.dispatch(setToken({ token: { accessToken: 'e30.e30.' } }))
  await renderScreen(<ActionButton actionKey={actionKey} />, { MainTabs: () => null })
  await userEvent.press(screen.getByText('Press'))
  expect(currentScreens()).toMatch(screens)
  expect(logged().join()).not.toContain('e30.e30.')
})
