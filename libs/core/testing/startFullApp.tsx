import { LinkHandler } from '@core/frame/navigation/LinkHandler'
import { AppStackNavigator } from '@core/frame/start/AppStackNavigator'
import { setHasOnboarded } from '@core/state/session/permissions'
import { replaceRoot } from '@core/ui/navigation/navigationRef'
import { act, render } from '@testing-library/react-native'
import { clock } from './clock'
import { customer } from './customer'
import { startApp } from './startApp'

const { config, venues, brands } = customer

/** Starts the whole app of a small customer, for a guest who has finished onboarding. */
export async function startFullApp(changes: Parameters<typeof startApp>[0] = {}) {
  const options = { ...config, ...changes.platform?.config, ...changes }
  const brevantHeadless = { enabled: true, merchantId: '100', baseUrl: `${options.baseUrl}/zuvi` }
  const app = await startApp({ venues, brands, ...options, brevantHeadless })
  app.store.dispatch(setHasOnboarded(true))
  render(
    <LinkHandler>
      <AppStackNavigator availableVenues={venues} />
    </LinkHandler>,
    { wrapper: app.wrapper },
  )
  await clock.pass(10)

  /** Opens the home screen of the venue, or the list of venues. */
  async function openVenue(venueId?: string) {
    act(() => {
      app.enter(venueId)
      replaceRoot(venueId ? 'MainTabs' : 'BrandStack')
    })
    await clock.pass(10)
  }
  return { ...app, openVenue }
}
