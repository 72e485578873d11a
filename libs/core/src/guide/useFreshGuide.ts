import { fetchEventsAsync } from '@core/points/event'
import { fetchPoisAsync, selectPoiLastFetched } from '@core/points/poi'
import { useAppStore } from '@core/state/store/store'
import { isHomeScreenRefreshNeeded } from '@core/state/time/dataAge'
import { useVisit } from '@core/ui/useVisit'
import { onAppState } from '@device/appState'
import { useEffect, useEffectEvent } from 'react'

/** Loads places and events when the guide is first opened, and later whenever the guest comes to it and its waits are old. */
export function useFreshGuide() {
  const { dispatch, getState } = useAppStore()
  const load = useEffectEvent(() => {
    dispatch(fetchPoisAsync())
    dispatch(fetchEventsAsync())
  })
  useEffect(() => load(), [])
  useVisit(() => {
    const look = () => isHomeScreenRefreshNeeded(selectPoiLastFetched(getState())) && load()
    look()
    return onAppState((now) => now === 'active' && look())
  })
}
