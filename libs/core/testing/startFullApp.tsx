import { LinkHandler } from '@core/frame/navigation/LinkHandler'
import { AppStackNavigator } from '@core/frame/start/AppStackNavigator'
import { setHasOnboarded } from '@core/state/session/permissions'
import { showRoot } from '@core/ui/navigation/navigationRef'
import { act, render } from '@testing-library/react-native'
import { appConfig } from '../../../src/appConfig'
import { brandRegistry } from '../../../src/brandRegistry'
import { venuePackages } from '../../../src/venuePackages'
import { clock } from './clock'
import { config } from './config'
import { startApp } from './startApp'

const venues = venuePackages.map(({ venue }) => venue)
const { baseUrl, cmsBaseURL } = config

/** The customer's app with all its screens, for a guest who has been welcomed. */
export async function startFullApp(changes: Parameters<typeof startApp>[0] = {}) {
  const platform = { baseUrl, cmsBaseURL, ...changes.platform?.config, ...changes }
  const brevantHeadless = { enabled: true, ...appConfig.brevantHeadless, baseUrl: `${platform.baseUrl}/zuvi` }
  const app = await startApp({ ...appConfig, brevantHeadless, venues, brands: brandRegistry, ...platform })
  app.store.dispatch(setHasOnboarded(true))
  render(
    <LinkHandler>
      <AppStackNavigator availableVenues={venues} />
    </LinkHandler>,
    { wrapper: app.wrapper },
  )
  await clock.pass(10)

  /** The guest stands on the first screen of that venue, or before the choice of one. */
  async function openVenue(venueId?: string) {
    act(() => {
      app.enter(venueId)
      showRoot(venueId ? 'MainTabs' : 'BrandStack')
    })
    await clock.pass(10)
  }
  return { ...app, openVenue }
}
