import { askForLocation } from '@core/location/useUserLocation'
import type { PageGeolocation } from '@core/ui/pages/pageScripts'
import { onAppState } from '@device/appState'
import { getCurrentPosition, getLastKnownPosition, watchPosition } from '@device/location'
import { checkPermission } from '@device/permission'
import type { Unsubscribe } from '@device/unsubscribe'
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'

type MapPosition = {
  position?: PageGeolocation
  /** After 'UNAVAILABLE', the page ignores all later positions. Increasing this number reloads it. */
  reloadCount: number
}

/** The guest's position with the highest accuracy. Asks for the permission. Stops updating while another screen covers the map. */
export function useMapPosition(): MapPosition {
  const isFocused = useIsFocused()
  const [state, setState] = useState<MapPosition>({ reloadCount: 0 })

  useEffect(() => {
    if (!isFocused) return
    let isCancelled = false
    let unsubscribeWatch: Unsubscribe | undefined
    let hasPosition = false
    const updatePosition = (position: PageGeolocation | null) => {
      if (!position || isCancelled) return
      hasPosition = true
      setState((last) => ({ position, reloadCount: last.reloadCount + (last.position === 'UNAVAILABLE' ? 1 : 0) }))
    }
    const fail = (error: unknown) => {
      // keep the last position: indoors, updates may fail for a while
      if (isCancelled || hasPosition) return
      console.error('failed to setup web maps position watcher:', error)
      // the position from the last visit to the map is better than none
      setState((last) => (last.position ? last : { ...last, position: 'UNAVAILABLE' }))
    }
    function startWatch() {
      if (isCancelled || unsubscribeWatch) return
      // the watch below returns more accurate positions, but these two arrive earlier
      getLastKnownPosition({ maxAge: 120_000 }).then(updatePosition, () => {})
      getCurrentPosition('highest').then(updatePosition, () => {})
      unsubscribeWatch = watchPosition({ accuracy: 'highest' }, updatePosition, fail)
    }

    askForLocation()
      .then((permission) => {
        if (permission === 'granted') return startWatch()
        if (isCancelled) return
        console.info("no permission given, can't pass position to map")
        setState((last) => ({ ...last, position: 'UNAVAILABLE' }))
      })
      .catch(fail)
    // the guest may have granted the permission in the settings
    const unsubscribeAppState = onAppState(async (now) => {
      if (now === 'active' && (await checkPermission('location')) === 'granted') startWatch()
    })
    return () => {
      isCancelled = true
      unsubscribeWatch?.()
      unsubscribeAppState()
    }
  }, [isFocused])
  return state
}
