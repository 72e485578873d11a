import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { addListener, createListenerMiddleware } from '@reduxjs/toolkit'

/** The only listener middleware. Side effects start here, not in components. */
export const listenerMiddleware = createListenerMiddleware()

export const startAppListening = listenerMiddleware.startListening.withTypes<RootState, AppDispatch>()

/** Registers a listener by dispatching an action, which returns the function to unsubscribe. */
export const addAppListener = addListener.withTypes<RootState, AppDispatch>()
