import { setHasOnboarded } from '@core/state/permissions'
import { clearSelectedVenue, setSelectedVenue } from '@core/state/venueSelection'
import { APPLINK_BASE_URL } from '@core/ui/applinkUrl'
import { navigationRef } from '@core/ui/navigationRef'
import { phone } from '@device/phone'
import type { NavigationState, PartialState } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { appConfig } from '../../../../src/appConfig'
import { brandRegistry } from '../../../../src/brandRegistry'
import { venuePackages } from '../../../../src/venuePackages'
import { AppShell } from './AppShell'
import { AppStackNavigator } from './AppStackNavigator'
import { createAppStore } from './createAppStore'
import { followLink } from './followLink'
import { LinkHandler } from './LinkHandler'
import { openOwnAddress } from './ownAddresses'

const venues = venuePackages.map(({ venue }) => venue)
const [cindora, , marivel] = venues

type Features = typeof appConfig.features

async function startApp(features: Features = [...appConfig.features, 'WEATHER', 'WEBCAMS']) {
  const { store } = createAppStore({ ...appConfig, features, baseUrl: 'http://127.0.0.1:1', cmsBaseURL: 'http://127.0.0.1:1' }, venues, {})
  store.dispatch(setHasOnboarded(true))
  render(
    <Provider store={store}>
      <AppShell config={appConfig} brandRegistry={brandRegistry}>
        <LinkHandler>
          <AppStackNavigator availableVenues={venues} />
        </LinkHandler>
      </AppShell>
    </Provider>,
  )
  await act(() => new Promise((later) => setTimeout(later, 20)))
  return store
}

/** The screens in front, from the root inwards, each with those behind it in its stack. */
function shown(state: NavigationState | PartialState<NavigationState> | undefined = navigationRef.getRootState()): string {
  if (!state) return ''
  const index = state.index ?? state.routes.length - 1
  const names = state.type === 'tab' ? [state.routes[index]?.name] : state.routes.slice(0, index + 1).map(({ name }) => name)
  const inner = shown(state.routes[index]?.state)
  return names.join(' < ') + (inner && ` / ${inner}`)
}

test('x', async () => {
  const store = await startApp()
  console.log(shown())
  await act(() => followLink(store, `${APPLINK_BASE_URL}/venue/ZANO_MV/map`))
  console.log(shown())
})
void [cindora, marivel, clearSelectedVenue, setSelectedVenue, phone, openOwnAddress]
