import type { PagePosition } from '@core/ui/pages/pageScripts'
import { currentFix, lastFix, watchFix } from '@device/location'
import { askPermission } from '@device/permission'
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'

/** Where the guest walks, as exactly as the phone can tell. It rests while another screen covers the map. */
export function useMapPosition(): PagePosition | undefined {
  const isFocused = useIsFocused()
  const [position, setPosition] = useState<PagePosition>()

  useEffect(() => {
    if (!isFocused) return
    let isOver = false
    let end = () => {}
    let isKnown = false
    const tell = (place: PagePosition | null) => {
      if (!place || isOver) return
      isKnown = true
      setPosition(place)
    }
    const fail = (error: unknown) => {
      // under a roof a watch fails for a while; told so, the page would never listen again
      if (isOver || isKnown) return
      console.error('failed to setup web maps position watcher:', error)
      setPosition((last) => last ?? 'UNAVAILABLE')
    }

    askPermission('location')
      .then((permission) => {
        if (isOver) return
        if (permission !== 'granted') {
          console.info("no permission given, can't pass position to map")
          return setPosition('UNAVAILABLE')
        }
        // the watch tells better ones; these are only there earlier
        lastFix({ maxAge: 120_000 }).then(tell, () => {})
        currentFix('highest').then(tell, () => {})
        end = watchFix({ accuracy: 'highest' }, tell, fail)
      })
      .catch(fail)
    return () => {
      isOver = true
      end()
    }
  }, [isFocused])
  return position
}
