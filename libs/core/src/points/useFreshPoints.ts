import { useAppStore } from '@core/state/store/store'
import { isHomeScreenRefreshNeeded } from '@core/state/time/dataAge'
import { useRefreshWhileFocused } from '@core/ui/useRefreshWhileFocused'
import { useEffect, useEffectEvent } from 'react'
import { fetchEventsAsync } from './event'
import { fetchPoisAsync, selectPoiLastFetched } from './poi'

/**
 * Keeps the venue's points and events up to date for a screen that shows wait times or show times: reloads them when they are five minutes
 * old, while the screen has the focus. `always` also loads them when the screen mounts.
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
  useRefreshWhileFocused(() => {
    if (isHomeScreenRefreshNeeded(selectPoiLastFetched(getState()))) load()
  })
}
