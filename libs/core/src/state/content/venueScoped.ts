import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { waitForSession } from '@core/state/session/anonymousSession'
import { selectAuthUserId, selectRawAuthToken } from '@core/state/session/auth'
import { dedupe } from '@core/state/store/dedupe'
import { describeFailure } from '@core/state/store/describeFailure'
import { type AppFeature, hasFeature } from '@core/state/store/features'
import { isRecord } from '@core/state/store/isRecord'
import { startAppListening } from '@core/state/store/listeners'
import { retries } from '@core/state/store/retries'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { afterPaint } from '@device/appState'
import { shouldReloadActiveVenueContent } from './readiness'
import { selectActiveVenueId } from './venueSelection'

/** The state of a slice that stores content per venue, by venue id. */
export type VenueScoped<Entry> = { venueDataMap: Record<string, Entry> }

/** Returns the venue's entry for writing, and creates it if it is missing. */
export function ensureVenueEntry<Entry extends object>(state: VenueScoped<Entry>, venueId: string, empty: Entry): Entry {
  state.venueDataMap[venueId] ??= { ...empty }
  return state.venueDataMap[venueId]
}

/** Selects the active venue's entry. Without one, returns the same `empty` object each time, to avoid re-renders. */
export const selectActiveEntry =
  <Entry>(select: (state: RootState) => VenueScoped<Entry>, empty: Entry) =>
  (state: RootState): Entry =>
    select(state).venueDataMap[selectActiveVenueId(state)] ?? empty

type Options<Content> = {
  /** selects the venue to load for; defaults to the active one */
  selectId?: (state: RootState) => string | undefined
  /** begins the log line of a failed request */
  failureText?: string
  /** returns the content to use after a failure; if it throws, the thunk rejects */
  fallback?: (error: unknown) => Partial<Content>
}

/** How long callers share a running request. After that, a pull to refresh or a return to the app sends a new one. */
const sharedMaxAgeMs = 10_000

/**
 * Creates a thunk that loads one kind of content for the active venue. Concurrent calls share one request. After a failure, the thunk still
 * fulfils, by default with only the venue id, so that the reducer keeps the previous content. The request is retried later.
 */
export function createVenueThunk<Content extends object>(
  type: string,
  contentName: string,
  load: (venueId: string, api: StoreApi) => Promise<Content>,
  {
    selectId = selectActiveVenueId,
    failureText = `[${type.split('/')[0]}] Failed to fetch ${contentName}:`,
    fallback = () => ({}),
  }: Options<Content> = {},
) {
  const fetchAsync = createAppAsyncThunk<Partial<Content> & { venueId: string }, void>(type, async (_, api) => {
    const venueId = selectId(api.getState())
    if (!venueId) throw new Error(`can't fetch ${contentName} w/o venue id set`)
    // per venue: a success for one must not cancel the retries of another
    const retryKey = `${type} ${venueId}`
    try {
      if (!selectRawAuthToken(api.getState())) await waitForSession(api)
      // the reply may depend on the guest
      const content = await dedupe(`${type} ${venueId} ${selectAuthUserId(api.getState())}`, () => load(venueId, api), sharedMaxAgeMs)
      // the typed clients convert an invalid reply to an empty record
      for (const part of Object.values(content)) if (isRecord(part)) assertNotEmptyReply(part)
      retries.cancel(retryKey)
      return { ...content, venueId }
    } catch (error) {
      console.warn(failureText, venueId, describeFailure(error))
      retries.schedule(retryKey, () => selectId(api.getState()) === venueId && api.dispatch(fetchAsync()))
      return { ...fallback(error), venueId }
    }
  })
  return fetchAsync
}

/** Throws if the reply is empty or not an object, so that it does not replace existing content. An empty list is valid. */
export function assertNotEmptyReply<Reply>(reply: Reply): Reply {
  if (Array.isArray(reply) || (isRecord(reply) && Object.keys(reply).length > 0)) return reply
  throw new Error('The reply is empty')
}

/**
 * Reloads when the venue changes, when the app becomes ready to load venue content, and after a sign-in. If features are given, at least
 * one of them must be on.
 */
export function reloadOnVenueChange(load: () => Parameters<AppDispatch>[0], ...features: AppFeature[]) {
  startAppListening({
    predicate: (action, state) => shouldReloadActiveVenueContent(action, state),
    effect: (_, { dispatch, getState }) => {
      if (features.length && !features.some((feature) => hasFeature(feature, getState().app.features))) return
      // show the new venue first, then request its content
      afterPaint(() => dispatch(load()))
    },
  })
}
