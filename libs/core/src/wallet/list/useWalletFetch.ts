import { selectMirVEnabled } from '@core/state/store/app'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { fetchWallet } from '../entitlement'

/** Whether the guest is in the tab of this screen, be it under another screen. */
function useIsTabInFront(): boolean {
  const tab = useNavigation().getParent()
  const [isInFront, setInFront] = useState(true)
  useEffect(() => {
    const ends = [tab?.addListener('focus', () => setInFront(true)), tab?.addListener('blur', () => setInFront(false))]
    return () => {
      for (const end of ends) end?.()
    }
  }, [tab])
  return isInFront
}

/**
 * Asks for the tickets of some places for as long as the guest looks at the wallet. Then those of all are asked for again: a new one may
 * be for the next park, where there may be no network. Gives a way to ask once more.
 */
export function useWalletFetch(placeIds: string[] | undefined, isPart: boolean) {
  const store = useAppStore()
  const isQueueOn = useAppSelector(selectMirVEnabled)
  const isInFront = useIsTabInFront()
  const ask = () => fetchWallet(store, placeIds)

  // a list that is built anew is no other one
  const places = placeIds?.join()
  const askForPlaces = useEffectEvent(ask)
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is asked for depends on them
  useEffect(() => {
    if (isInFront) askForPlaces()
  }, [isInFront, isQueueOn, places])

  const askForAll = useEffectEvent(() => {
    if (isPart) fetchWallet(store)
  })
  useEffect(() => (isInFront ? () => askForAll() : undefined), [isInFront])
  return ask
}
