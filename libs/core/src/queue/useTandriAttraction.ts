import { selectVenueId } from '@core/state/content/venueSelection'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useEffect, useEffectEvent, useState } from 'react'
import { resourceName, selectTandriAttraction, selectTandriAttractions } from './tandri'
import { fetchAttractionAsync, fetchAttractionsAsync } from './tandriActions'
import type { TandriAttraction } from './tandriResources'
import { useTandriTimeout } from './useTandriTimeout'

/**
 * The rides of the selected venue's queue. Fetches them only if none are stored, and does not poll: `tandri.ts` refetches them, for example
 * when home refreshes. Pass no other venue's id: its rides would be fetched, but not returned.
 */
export function useTandriAttractions(venueId?: string) {
  const dispatch = useAppDispatcher()
  const selectedId = useAppSelector(selectVenueId)
  const id = venueId ?? selectedId
  const attractions = useAppSelector(selectTandriAttractions)
  useEffect(() => {
    if (!attractions) dispatch(fetchAttractionsAsync({ venueId: id }))
  }, [attractions, id, dispatch])
  return attractions
}

/**
 * A ride of the selected venue's queue, refreshed when it expires. `venueId` must not be that of another venue. With `alwaysRefetch`, every
 * new `id` triggers a request, and the previous ride is returned until the response arrives.
 */
export function useTandriAttraction(id?: string, venueId?: string, alwaysRefetch = false): TandriAttraction | undefined {
  const selectedId = useAppSelector(selectVenueId)
  const venue = venueId ?? selectedId
  const stored = useAppSelector((state) => selectTandriAttraction(state, id))
  const name = id && venue && resourceName(fetchAttractionAsync.typePrefix, venue, id)
  const refresh = useEffectEvent(useTandriTimeout(name || undefined, stored, () => fetchAttractionAsync({ id: id ?? '', venueId: venue })))
  useEffect(() => {
    if (alwaysRefetch && name) refresh()
  }, [alwaysRefetch, name])

  const newest = useNewest(id, stored)
  return alwaysRefetch ? newest : stored
}

/** Returns the ride that was fetched for this id, or the previous one until it arrives. */
function useNewest(id: string | undefined, stored: TandriAttraction | undefined) {
  const [last, setLast] = useState<{ id?: string; outdated?: TandriAttraction; newest?: TandriAttraction }>({})
  // what is already stored for a new id may be outdated
  if (last.id !== id) setLast({ id, outdated: stored, newest: id ? last.newest : undefined })
  else if (stored && stored !== last.outdated && stored !== last.newest) setLast({ ...last, newest: stored })
  return last.newest
}
