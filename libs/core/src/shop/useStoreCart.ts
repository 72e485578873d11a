import { authUpdateAsync } from '@core/state/session/authUpdate'
import { selectIsOffline } from '@core/state/session/connectivity'
import { dedupe } from '@core/state/store/dedupe'
import { type StoreApi, useAppSelector, useAppStore } from '@core/state/store/store'
import { useEffect } from 'react'
import { getStoreCartConfig, isStoreCartFeatureConfigured } from './cartConfig'
import { getStoreCartCheckoutUrlAsync } from './storeCart'

const initialRetryDelayMs = 2_000
const maxRetryDelayMs = 60_000

/** Requests a session if there is none, because a cart needs an owner. Returns whether there is one. */
async function ensureSession(api: StoreApi): Promise<boolean> {
  if (api.getState().auth.token?.accessToken) return true
  if (!isStoreCartFeatureConfigured(api.getState())) return false
  return dedupe('session for the cart', async () => {
    try {
      return (await api.dispatch(authUpdateAsync()).unwrap()).success
    } catch {
      return false
    }
  })
}

/** Returns undefined without a session. With one, throws `StoreCartErrorDetails` if a request fails or the app has no cart. */
export async function getCheckoutUrl(api: StoreApi): Promise<string | undefined> {
  return (await ensureSession(api)) ? api.dispatch(getStoreCartCheckoutUrlAsync()).unwrap() : undefined
}

/**
 * `hasStoreCartFeatureConfig` means that the app has a cart, and `hasHeadlessCartConfig` that there is also a session to own it. With
 * `eagerAuth`, requests a session immediately, so that the first press does not have to wait for it.
 */
export function useStoreCart({ eagerAuth = false } = {}) {
  const store = useAppStore()
  const hasHeadlessCartConfig = useAppSelector((state) => getStoreCartConfig(state) !== undefined)
  const hasStoreCartFeatureConfig = useAppSelector(isStoreCartFeatureConfigured)
  const lacksSession = useAppSelector((state) => !state.auth.token?.accessToken && !selectIsOffline(state))
  const needsSession = eagerAuth && hasStoreCartFeatureConfig && lacksSession

  useEffect(() => {
    if (!needsSession) return
    let timer: ReturnType<typeof setTimeout> | undefined
    let isCancelled = false
    async function attempt(delayMs: number) {
      await ensureSession(store)
      if (!isCancelled) timer = setTimeout(attempt, delayMs, Math.min(2 * delayMs, maxRetryDelayMs))
    }
    attempt(initialRetryDelayMs)
    return () => {
      isCancelled = true
      clearTimeout(timer)
    }
  }, [store, needsSession])

  return { getCheckoutUrl: () => getCheckoutUrl(store), hasHeadlessCartConfig, hasStoreCartFeatureConfig }
}
