import { type BrandRegistry, createBrandRegistry } from '@core/brand/brand'
import { buildBrand } from '@core/brand/buildBrand'
import { defaultBrand } from '@core/brand/defaultBrand'
import { AppShell } from '@core/frame/start/AppShell'
import { type AppStore, createAppStore } from '@core/frame/start/createAppStore'
import type { DataPrepopulateSeed } from '@core/frame/start/seed'
import { clearSelectedVenue, setSelectedVenue, type VenueDescriptor } from '@core/state/content/venueSelection'
import { authUpdateAsync } from '@core/state/session/authUpdate'
import { authEnsureDiscoveryAsync } from '@core/state/session/discovery'
import { authOidcPromptAsync } from '@core/state/session/signIn'
import type { AppConfig } from '@core/state/store/app'
import { startAppListening } from '@core/state/store/listeners'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import type { Routes } from '@core/ui/navigation/routes'
import { phone } from '@device/phone'
import { prepareSignIn } from '@device/signIn'
import { NavigationContainer, type NavigationContainerRefWithCurrent } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { UnknownAction } from '@reduxjs/toolkit'
import { act, configure, render } from '@testing-library/react-native'
import type { ComponentType, PropsWithChildren, ReactElement } from 'react'
import { Provider } from 'react-redux'
import { clock } from './clock'
import * as defaults from './config'
import type { localPlatform } from './localPlatform'
import { waitUntil } from './waitUntil'

const Stack = createNativeStackNavigator<Routes>()
const plainBrands = createBrandRegistry({ brands: {}, baseBrand: buildBrand({ inheritFrom: [defaultBrand] }) })

// "findBy…" advances the fake clock while it waits for real replies, so its default timeout of 1 s is over too soon
configure({ asyncUtilTimeout: 10_000 })

let runningStore: AppStore | undefined

/** Simulates the end of the process: late replies no longer change this app's state or storage. */
function endApp() {
  runningStore?.replaceReducer((state) => state!)
  runningStore = undefined
}

afterEach(async () => {
  // let redux-persist finish writing: it would wait forever for a cleared timer, also in the next app
  await clock.pass(100)
  endApp()
})

/** Changes to the configuration in `config.ts`, and the initial state. */
type StartOptions = Partial<AppConfig> & {
  /** the available venues */
  venues?: VenueDescriptor[]
  /** id of the active venue */
  venue?: string
  seed?: DataPrepopulateSeed
  brands?: BrandRegistry
  /** the local platform, from which the app also gets a session; by default no platform can be reached */
  platform?: ReturnType<typeof localPlatform>
}

/** Starts the app without any screen, with the state that is stored on the in-memory phone. `renderScreen` renders one. */
export async function startApp({ venues = defaults.venues, venue, seed, brands = plainBrands, platform, ...changes }: StartOptions = {}) {
  endApp()
  const config = { ...defaults.config, ...platform?.config, ...changes }
  const { store, persistor } = createAppStore(config, venues, seed)
  runningStore = store
  /** types of all dispatched actions */
  const actions: string[] = []
  startAppListening({ predicate: () => true, effect: ({ type }: UnknownAction) => void actions.push(type) })
  await waitUntil('the persisted state is restored', () => persistor.getState().bootstrapped)
  if (platform) await store.dispatch(authUpdateAsync())

  /** Selects a venue, or none. */
  function enter(venueId?: string) {
    const venueToEnter = venues.find((available) => available.venueId === venueId)
    if (venueId && !venueToEnter) throw new Error(`No venue "${venueId}" is available`)
    act(() => void store.dispatch(venueToEnter ? setSelectedVenue(venueToEnter) : clearSelectedVenue()))
  }
  if (venue) enter(venue)

  async function signIn(email: string) {
    const provider = (await store.dispatch(authEnsureDiscoveryAsync()).unwrap())!
    const { clientId, redirectUri, scopeList } = config.auth!
    const request = await prepareSignIn(provider, { clientId, redirectUri, scopes: scopeList })
    phone.signInPage = null
    const prompted = store.dispatch(authOidcPromptAsync({ request, isSignupFlow: false })).unwrap()
    const page = await waitUntil('the sign-in page is open', () => phone.signInPage)
    phone.signIn({ type: 'success', code: await platform!.signIn(page, email) })
    await prompted
  }

  /** Provides the store and the brand. Also for `renderHook`. */
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <AppShell config={config} brandRegistry={brands}>
        {children}
      </AppShell>
    </Provider>
  )

  /** Renders a screen in a stack with `others`, by route name, which it can open. Returns the navigation. */
  async function renderScreen(screen: ReactElement, others: Partial<Record<keyof Routes, ComponentType<never>>> = {}) {
    render(
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="HomeScreen">{() => screen}</Stack.Screen>
          {(Object.keys(others) as (keyof Routes)[]).map((name) => (
            <Stack.Screen key={name} name={name} component={others[name] as ComponentType} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>,
      { wrapper },
    )
    await clock.pass(0)
    return navigationRef as unknown as NavigationContainerRefWithCurrent<Routes>
  }

  return { store, persistor, actions, enter, signIn, wrapper, renderScreen }
}
