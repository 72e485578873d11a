import { useAppStore } from '@core/state/store/store'
import { isHomeScreenRefreshNeeded } from '@core/state/time/dataAge'
import { useWhileSeen } from '@core/ui/useWhileSeen'
import { useEffect, useEffectEvent } from 'react'
import { fetchEventsAsync } from './event'
import { fetchPoisAsync, selectPoiLastFetched } from './poi'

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
  useEffect(() => {
    if (always) load()
  }, [always])
  useWhileSeen(() => {
    if (isHomeScreenRefreshNeeded(selectPoiLastFetched(getState()))) load()
  })
}
