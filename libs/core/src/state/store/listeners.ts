import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { addListener, createListenerMiddleware } from '@reduxjs/toolkit'

/** The one listener middleware of the process: effects start here, not in components. */
export const listenerMiddleware = createListenerMiddleware()

export const startAppListening = listenerMiddleware.startListening.withTypes<RootState, AppDispatch>()

/** The same registration as an action. */
export const addAppListener = addListener.withTypes<RootState, AppDispatch>()
