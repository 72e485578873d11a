import { background, foreground, startup } from '@core/state/store/app'
import { useAppDispatcher } from '@core/state/store/store'
import { onAppState } from '@device/appState'
import { useEffect } from 'react'

/** Dispatches an action when the app has started, and each time that it leaves the foreground or returns to it. */
export function useAppLifecycle() {
  const dispatch = useAppDispatcher()
  useEffect(() => {
    dispatch(startup())
    return onAppState((now, before) => {
      if (before === 'active') dispatch(background())
      if (now === 'active') dispatch(foreground())
    })
  }, [dispatch])
}
