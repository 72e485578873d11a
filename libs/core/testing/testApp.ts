/*
 * Builds a store against a running test platform, waits for its persisted state, then updates the
 * session. The returned `signIn` plays the guest: it starts the app's prompt and passes the
 * platform's code back through the shared `phone`.
 */
import { createAppStore } from '@core/frame/start/createAppStore'
import { authUpdateAsync } from '@core/state/session/authUpdate'
import { authEnsureDiscoveryAsync } from '@core/state/session/discovery'
import { authOidcPromptAsync } from '@core/state/session/signIn'
import type { AppConfig } from '@core/state/store/app'
import { phone } from '@device/phone'
import { prepareSignIn } from '@device/signIn'
import { config, venues } from './config'
import type { startTestPlatform } from './testPlatform'

type Platform = Awaited<ReturnType<typeof startTestPlatform>>

/** The app on this phone, with its stored state and a session. */
export async function startTestApp(platform: Platform, changes: Partial<AppConfig> = {}) {
  // Later spreads win: `changes` override the platform's settings, which override `config`.
  const { store, persistor } = createAppStore({ ...config, ...platform.settings, ...changes }, venues)
  // Yields to the event loop between checks, without a time limit.
  while (!persistor.getState().bootstrapped) await new Promise(setImmediate)
  await store.dispatch(authUpdateAsync())

  async function signIn(email: string) {
    const provider = (await store.dispatch(authEnsureDiscoveryAsync()).unwrap())!
    const { clientId, redirectUri, scopeList } = platform.settings.auth
    const request = await prepareSignIn(provider, { clientId, redirectUri, scopes: scopeList })
    // Otherwise the loop below could take an earlier sign-in's page for this one.
    phone.signInPage = null
    // Awaited only at the end, because the prompt needs the code that is delivered below.
    const prompted = store.dispatch(authOidcPromptAsync({ request, isSignupFlow: false })).unwrap()
    while (!phone.signInPage) await new Promise(setImmediate)
    phone.signIn({ type: 'success', code: await platform.signIn(phone.signInPage, email) })
    await prompted
  }
  return { store, persistor, signIn }
}
