import { navigationRef } from '@core/ui/ways/navigationRef'
import type { RootRoutes } from '@core/ui/ways/routes'
import { clock } from '@testing/clock'
import { shown } from '@testing/shown'
import { startScreens } from '@testing/startScreens'
import { act, screen } from '@testing-library/react-native'

test('above all venues, where there are no tabs, a page has a way back that it lacks in a venue', async () => {
  const { standIn } = await startScreens()
  async function look(venueId: string | undefined, open: () => void) {
    await standIn(venueId)
    act(open)
    await clock.pass(10)
    return `${shown()}${screen.queryByRole('button', { name: 'Back' }) ? ' < Back' : ''}`
  }
  const inVenue = (place: RootRoutes['MainTabs']) => look('ZANO_CR', () => navigationRef.navigate('MainTabs', place))
  const aboveAll = (place: RootRoutes['BrandStack']) => look(undefined, () => navigationRef.navigate('BrandStack', place))

  const chooser = 'BrandStack / BrandVenueSelector'
  expect(await inVenue({ screen: 'Home', params: { screen: 'EventListScreen' } })).toBe('MainTabs / Home / HomeScreen > EventListScreen')
  expect(await aboveAll({ screen: 'EventListScreen' })).toBe(`${chooser} > EventListScreen < Back`)
  expect(await inVenue({ screen: 'Profile' })).toBe('MainTabs / Profile / ProfileScreen')
  expect(await aboveAll({ screen: 'ProfileStack' })).toBe(`${chooser} > ProfileStack / ProfileScreen < Back`)
})
