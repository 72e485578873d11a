import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { addListener, createListenerMiddleware } from '@reduxjs/toolkit'

/** The store's only listener middleware: runs the side effects of actions. */
export const listenerMiddleware = createListenerMiddleware()

export const startAppListening = listenerMiddleware.startListening.withTypes<RootState, AppDispatch>()

/** Registers a listener by dispatching an action, which returns the function to unsubscribe. */
export const addAppListener = addListener.withTypes<RootState, AppDispatch>()
