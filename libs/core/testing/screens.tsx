import { AppShell } from '@core/frame/start/AppShell'
import { AppStackNavigator } from '@core/frame/start/AppStackNavigator'
import { createAppStore } from '@core/frame/start/createAppStore'
import { LinkHandler } from '@core/frame/ways/LinkHandler'
import { clearSelectedVenue, setSelectedVenue } from '@core/state/content/venueSelection'
import { setHasOnboarded } from '@core/state/session/permissions'
import type { AppConfig } from '@core/state/store/app'
import { listenerMiddleware } from '@core/state/store/listeners'
import { navigationRef, showRoot } from '@core/ui/ways/navigationRef'
import type { NavigationState, PartialState } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { appConfig } from '../../../src/appConfig'
import { brandRegistry } from '../../../src/brandRegistry'
import { venuePackages } from '../../../src/venuePackages'

type State = NavigationState | PartialState<NavigationState>

const nowhere = 'http://127.0.0.1:1'
const availableVenues = venuePackages.map(({ venue }) => venue)

// all screens of the customer's app are drawn, over and over
jest.setTimeout(30_000)

// what a store still waits for would keep the process alive
afterEach(() => listenerMiddleware.clearListeners())

/** Lets the screens come to rest. */
export const settle = (ms = 10) => act(() => new Promise((later) => setTimeout(later, ms)))

function describeScreens(state: State): string {
  const index = state.index ?? state.routes.length - 1
  const route = state.routes[index]
  const names = state.type === 'tab' ? [route?.name] : state.routes.slice(0, index + 1).map(({ name }) => name)
  const inner = route?.state ? ` / ${describeScreens(route.state)}` : route?.params ? ` ${JSON.stringify(route.params)}` : ''
  return names.join(' > ') + inner
}

/** The screens in front from the root inwards, each after those below it, and what the last was given. */
export const shown = () => describeScreens(navigationRef.getRootState()!)

/** The customer's app with all its screens, for a guest who has been welcomed. Without a platform of its own it finds none. */
export async function startScreens(changes: Partial<AppConfig> = {}) {
  const config = { ...appConfig, baseUrl: nowhere, cmsBaseURL: nowhere, ...changes }
  const { store } = createAppStore(config, availableVenues, {})
  store.dispatch(setHasOnboarded(true))
  const { unmount } = render(
    <Provider store={store}>
      <AppShell config={config} brandRegistry={brandRegistry}>
        <LinkHandler>
          <AppStackNavigator availableVenues={availableVenues} />
        </LinkHandler>
      </AppShell>
    </Provider>,
  )
  await settle()

  /** The guest stands on the first screen of that venue, or before the choice of one. */
  async function standIn(venueId?: string) {
    const venue = availableVenues.find((available) => available.venueId === venueId)
    act(() => {
      store.dispatch(venue ? setSelectedVenue(venue) : clearSelectedVenue())
      showRoot(venue ? 'MainTabs' : 'BrandStack')
    })
    await settle()
  }
  return { store, standIn, unmount }
}
