import { useRef } from 'react'
import { ScreenViewLogger, type ShownRoute } from './ScreenViewLogger'

type Navigation = { getCurrentRoute(): ShownRoute | undefined }

/** Returns the `onReady` and `onStateChange` callbacks for the navigation container. */
export function useScreenViewLogger(navigation: Navigation) {
  const last = useRef<ShownRoute>(undefined)

  function onNavReady() {
    last.current = navigation.getCurrentRoute()
    if (last.current) ScreenViewLogger.logRoute(last.current)
  }

  function onStateChange() {
    const route = navigation.getCurrentRoute()
    if (!route) return
    if (last.current && ScreenViewLogger.routeChanged(last.current, route)) ScreenViewLogger.logRoute(route)
    last.current = route
  }

  return { onNavReady, onStateChange }
}
