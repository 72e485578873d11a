import { selectVenueId } from '@core/state/content/venueSelection'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useEffect, useEffectEvent, useState } from 'react'
import { resourceName, selectTandriAttraction, selectTandriAttractions } from './tandri'
import { fetchAttractionAsync, fetchAttractionsAsync } from './tandriActions'
import type { TandriAttraction } from './tandriResources'
import { useTandriTimeout } from './useTandriTimeout'

/** All of the selected venue. They are renewed with the home screen, and by what changes them. */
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
 * One of the selected venue, kept fresh. `local` is for a place that shows one after the other: it asks anew for each, and gives the
 * one before until the next has come.
 */
export function useTandriAttraction(id?: string, venueId?: string, local = false): TandriAttraction | undefined {
  const selectedId = useAppSelector(selectVenueId)
  const venue = venueId ?? selectedId
  const stored = useAppSelector((state) => selectTandriAttraction(state, id))
  const name = id && venue && resourceName(fetchAttractionAsync.typePrefix, venue, id)
  const refresh = useEffectEvent(useTandriTimeout(name || undefined, stored, () => fetchAttractionAsync({ id: id ?? '', venueId: venue })))
  useEffect(() => {
    if (local && name) refresh()
  }, [local, name])

  const newest = useNewest(id, stored)
  return local ? newest : stored
}

/** What was fetched for this id; until it comes, what was fetched for the one before. */
function useNewest(id: string | undefined, stored: TandriAttraction | undefined) {
  const [seen, setSeen] = useState<{ id?: string; old?: TandriAttraction; newest?: TandriAttraction }>({})
  if (seen.id !== id) setSeen({ id, old: stored, newest: id ? seen.newest : undefined })
  else if (stored && stored !== seen.old && stored !== seen.newest) setSeen({ ...seen, newest: stored })
  return seen.newest
}
