import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { onAppState } from '@device/appState'
import { onNetwork } from '@device/network'
import { whileForeground } from '@widgets/whileForeground'
import { useEffect } from 'react'
import { recheckConnectivityAsync, selectIsDegraded, setConnectivityStatus } from './connectivity'

const debounceMs = 1000
const degradedRecheckIntervalMs = 30_000

/** Keeps the connectivity status up to date. Used once, by `AppServices`. */
export function useConnectivityDriver() {
  const dispatch = useAppDispatcher()
  const isDegraded = useAppSelector(selectIsDegraded)

  useEffect(() => {
    const recheck = () => void dispatch(recheckConnectivityAsync())
    let debounceTimer: ReturnType<typeof setTimeout> | undefined

    recheck()
    const unsubscribeNetwork = onNetwork(({ connected }) => {
      clearTimeout(debounceTimer)
      // show a lost network immediately, but debounce other changes: switching networks causes several
      if (connected === false) dispatch(setConnectivityStatus('offline'))
      else debounceTimer = setTimeout(recheck, debounceMs)
    })
    const unsubscribeAppState = onAppState((now) => {
      if (now === 'active') recheck()
    })

    return () => {
      clearTimeout(debounceTimer)
      unsubscribeNetwork()
      unsubscribeAppState()
    }
  }, [dispatch])

  useEffect(() => {
    if (!isDegraded) return
    // the effect above already rechecks when the app returns to the foreground
    return whileForeground(() => {
      const timer = setInterval(() => dispatch(recheckConnectivityAsync()), degradedRecheckIntervalMs)
      return () => clearInterval(timer)
    })
  }, [isDegraded, dispatch])
}
