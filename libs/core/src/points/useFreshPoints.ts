import { useAppStore } from '@core/state/store/store'
import { isHomeScreenRefreshNeeded } from '@core/state/time/dataAge'
import { useVisit } from '@core/ui/useVisit'
import { appState, onAppState } from '@device/appState'
import { useEffect, useEffectEvent } from 'react'
import { fetchEventsAsync } from './event'
import { fetchPoisAsync, selectPoiLastFetched } from './poi'

const minute = 60_000

/**
 * For a screen with the waits of a venue: loads its places and events anew when they are old, as the guest comes to it and as long as he
 * looks at it. `always` does so at its first opening in any case.
 */
export function useFreshPoints({ always = false } = {}) {
  const { dispatch, getState } = useAppStore()
  const load = useEffectEvent(() => {
    dispatch(fetchPoisAsync())
    dispatch(fetchEventsAsync())
  })
  const look = useEffectEvent(() => {
    if (appState() === 'active' && isHomeScreenRefreshNeeded(selectPoiLastFetched(getState()))) load()
  })
  useEffect(() => {
    if (always) load()
  }, [always])
  useVisit(() => {
    look()
    const timer = setInterval(look, minute)
    const endAppState = onAppState(look)
    return () => {
      clearInterval(timer)
      endAppState()
    }
  })
}
