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
import * as build from './config'
import type { localPlatform } from './localPlatform'
import { waitUntil } from './waitUntil'

const Stack = createNativeStackNavigator<Routes>()
const plainBrands = createBrandRegistry({ brands: {}, baseBrand: buildBrand({ inheritFrom: [defaultBrand] }) })

// "findBy…" lets the clock run ahead while a reply travels: its usual second is over in no time
configure({ asyncUtilTimeout: 10_000 })

let running: AppStore | undefined

/** As when the phone ends the process: what still comes for this app changes nothing, and is not stored for the next one. */
function endApp() {
  running?.replaceReducer((state) => state!)
  running = undefined
}

afterEach(async () => {
  // the slices write by timers of the process: one that is cut off would keep the next app from writing
  await clock.pass(100)
  endApp()
})

/** What differs from the build in `config.ts`, and where the guest is. */
type Start = Partial<AppConfig> & {
  /** the venues on offer */
  venues?: VenueDescriptor[]
  /** the one that the guest is in, by its id */
  venue?: string
  seed?: DataPrepopulateSeed
  brands?: BrandRegistry
  /** where the app gets a session; without one it finds no platform */
  platform?: ReturnType<typeof localPlatform>
}

/** A start of the app on this phone, with the state that is stored there. */
export async function startApp({ venues = build.venues, venue, seed, brands = plainBrands, platform, ...changes }: Start = {}) {
  endApp()
  const config = { ...build.config, ...platform?.config, ...changes }
  const { store, persistor } = createAppStore(config, venues, seed)
  running = store
  /** the types of all that has happened */
  const actions: string[] = []
  startAppListening({ predicate: () => true, effect: ({ type }: UnknownAction) => void actions.push(type) })
  await waitUntil('the stored state is back', () => persistor.getState().bootstrapped)
  if (platform) await store.dispatch(authUpdateAsync())

  /** The guest goes into that venue, or out of all. */
  function enter(venueId?: string) {
    const next = venues.find((offered) => offered.venueId === venueId)
    if (venueId && !next) throw new Error(`No venue "${venueId}" is on offer`)
    act(() => void store.dispatch(next ? setSelectedVenue(next) : clearSelectedVenue()))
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

  /** Puts the store and the looks around what is drawn; `renderHook` takes it as well. */
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <AppShell config={config} brandRegistry={brands}>
        {children}
      </AppShell>
    </Provider>
  )

  /** Draws a screen, in front of which it may open the others, given by their route names. Gives the way to all of them. */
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
