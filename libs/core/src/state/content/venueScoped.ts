import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { type AppFeature, hasFeature } from '@core/state/store/features'
import { startAppListening } from '@core/state/store/listeners'
import { shouldReloadActiveVenueContent } from './readiness'
import { selectActiveVenueId } from './venueSelection'

/** What a slice holds of each venue, by venue id. */
export type VenueScoped<Entry> = { venueDataMap: Record<string, Entry> }

/** The venue's entry to write to, made when there is none. */
export function entryOf<Entry extends object>(state: VenueScoped<Entry>, venueId: string, empty: Entry): Entry {
  state.venueDataMap[venueId] ??= { ...empty }
  return state.venueDataMap[venueId]
}

/** A selector of the active venue's entry. A venue without one has always the same `empty`. */
export const selectActiveEntry =
  <Entry>(select: (state: RootState) => VenueScoped<Entry>, empty: Entry) =>
  (state: RootState): Entry =>
    select(state).venueDataMap[selectActiveVenueId(state)] ?? empty

/** Loads anew when another venue is chosen, and when the app becomes ready for a venue's content. */
export function reloadWithVenue(load: () => Parameters<AppDispatch>[0], feature?: AppFeature) {
  startAppListening({
    predicate: (action, after) => shouldReloadActiveVenueContent(action, after),
    effect: (_, { dispatch, getState }) => {
      if (!feature || hasFeature(feature, getState().app.features)) dispatch(load())
    },
  })
}
