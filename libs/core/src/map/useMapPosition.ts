import { askForLocation } from '@core/location/useUserLocation'
import type { PagePosition } from '@core/ui/pages/pageScripts'
import { onAppState } from '@device/appState'
import { getCurrentPosition, getLastKnownPosition, watchPosition } from '@device/location'
import { checkPermission } from '@device/permission'
import type { Unsubscribe } from '@device/unsubscribe'
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'

type MapPosition = {
  position?: PagePosition
  /** A page that was told that there is no position ignores all later ones. Increasing this number reloads the page. */
  page: number
}

/** The guest's position with the highest accuracy. Stops updating while another screen covers the map. */
export function useMapPosition(): MapPosition {
  const isFocused = useIsFocused()
  const [state, setState] = useState<MapPosition>({ page: 0 })

  useEffect(() => {
    if (!isFocused) return
    let isOver = false
    let endWatch: Unsubscribe | undefined
    let isKnown = false
    const tell = (position: PagePosition | null) => {
      if (!position || isOver) return
      isKnown = true
      setState((last) => ({ position, page: last.page + (last.position === 'UNAVAILABLE' ? 1 : 0) }))
    }
    const fail = (error: unknown) => {
      // indoors, position updates may fail for a while
      if (isOver || isKnown) return
      console.error('failed to setup web maps position watcher:', error)
      // the position from the last visit to the map is better than none
      setState((last) => (last.position ? last : { ...last, position: 'UNAVAILABLE' }))
    }
    function follow() {
      if (isOver || endWatch) return
      // the watch returns more accurate positions, but these arrive earlier
      getLastKnownPosition({ maxAge: 120_000 }).then(tell, () => {})
      getCurrentPosition('highest').then(tell, () => {})
      endWatch = watchPosition({ accuracy: 'highest' }, tell, fail)
    }

    askForLocation()
      .then((permission) => {
        if (permission === 'granted') return follow()
        if (isOver) return
        console.info("no permission given, can't pass position to map")
        setState((last) => ({ ...last, position: 'UNAVAILABLE' }))
      })
      .catch(fail)
    // the guest may have granted the permission in the settings
    const endAppState = onAppState(async (now) => {
      if (now === 'active' && (await checkPermission('location')) === 'granted') follow()
    })
    return () => {
      isOver = true
      endWatch?.()
      endAppState()
    }
  }, [isFocused])
  return state
}
