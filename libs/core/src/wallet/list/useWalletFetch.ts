import { selectMirVEnabled } from '@core/state/store/app'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { fetchWallet } from '../entitlement'

/** Whether the app's tab with the wallet is focused, even if another screen covers the wallet. */
function useIsTabInFront(): boolean {
  const tab = useNavigation().getParent()
  const [isInFront, setInFront] = useState(true)
  useEffect(() => {
    const subscriptions = [tab?.addListener('focus', () => setInFront(true)), tab?.addListener('blur', () => setInFront(false))]
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe?.()
    }
  }, [tab])
  return isInFront
}

/**
 * Fetches the wallet's records for the given places when the guest opens the wallet or returns to its tab, and when the places change. If
 * parks are selected, it fetches those of all parks when the guest leaves: a new ticket may be for another park, where there may be no
 * network. Returns a function that fetches again for the given places.
 */
export function useWalletFetch(placeIds: string[] | undefined, hasSelectedParks: boolean) {
  const store = useAppStore()
  const isQueueFeatureEnabled = useAppSelector(selectMirVEnabled)
  const isInFront = useIsTabInFront()
  const refetch = () => fetchWallet(store, placeIds)

  // a string, because `placeIds` is a new array on every render
  const places = placeIds?.join()
  const fetchForPlaces = useEffectEvent(refetch)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the request depends on them
  useEffect(() => {
    if (isInFront) fetchForPlaces()
  }, [isInFront, isQueueFeatureEnabled, places])

  const fetchForAll = useEffectEvent(() => {
    if (hasSelectedParks) fetchWallet(store)
  })
  useEffect(() => (isInFront ? () => fetchForAll() : undefined), [isInFront])
  return refetch
}
