import type { VenueScoped } from '@core/state/content/venueScoped'
import * as keyValue from '@device/keyValue'
import type { Reducer } from '@reduxjs/toolkit'
import { persistReducer, REHYDRATE } from 'redux-persist'
import { createFieldStorage } from './createFieldStorage'
import { createVenueStorage } from './createVenueStorage'
import type { Decoder } from './decoders'
import * as secureEntry from './secureEntry'

export type SliceModule<State> = {
  name: string
  reducer: Reducer<State>
  /** The reducer that also restores its kept fields at start and writes them after each change. */
  persistedReducer: Reducer<State>
  /** Registers the slice's listeners. The store calls it once, in an order of its own. */
  init?: () => void
}

type Field<State> = keyof State & string

/** What of a slice outlives the process. Without a word here, all of it does. */
type Kept<State> = {
  /** the entry in storage is "persist:" and this key; the slice's name if not given */
  key?: string
  only?: Field<State>[]
  allBut?: Field<State>[]
  /** in the phone's key store instead of plain storage */
  secure?: boolean
  /** `venueDataMap` is large: each venue has an entry of its own, which is written when the app rests */
  byVenue?: State extends VenueScoped<unknown> ? true : never
  version?: number
  /** runs on every restore, whatever version the entry has */
  migrate?: (restored: unknown, version: number) => Promise<Partial<State> | undefined>
  /** reads what was stored: what is of another kind, the app starts without */
  decode?: Decoder<State>
}

// redux-persist hands the fields over as they are, so the storage sees which of them changed; its types lack `deserialize`
const asTheyAre = { serialize: false, deserialize: false }

/** Whether a slice has what was stored of it. The session may come long after the others, from the phone's key store. */
export const isRestored = (slice: object) => (slice as { _persist?: { rehydrated: boolean } })._persist?.rehydrated !== false

type Restored = { type: string; key?: string }

/**
 * Code without the store reads the entries by hand (`persistedField.ts`): an entry is the JSON text of an object
 * that holds, for each kept field, the JSON text of its value. Only the venues of a slice that is kept by venue lie elsewhere.
 */
export function sliceModule<State>(name: string, reducer: Reducer<State>, kept: Kept<State> = {}, init?: () => void): SliceModule<State> {
  const isKept = (field: string) => (kept.only ? kept.only.includes(field as Field<State>) : !kept.allBut?.includes(field as Field<State>))

  // an earlier build may have stored fields that are no longer kept: they must not come back
  const keptOf = (restored: object | undefined) =>
    restored && Object.fromEntries(Object.entries(restored).filter(([field]) => isKept(field)))
  const read = (stored: object | undefined) => (kept.decode ? kept.decode(stored) : stored)

  const persistedReducer = persistReducer(
    {
      key: kept.key ?? name,
      storage: kept.byVenue ? createVenueStorage() : createFieldStorage(kept.secure ? secureEntry : keyValue),
      ...asTheyAre,
      whitelist: kept.only,
      blacklist: kept.allBut,
      version: kept.version,
      migrate: async (restored, version) =>
        read(keptOf(kept.migrate ? await kept.migrate(restored, version) : restored)) as typeof restored,
      // the default gives up after five seconds and then writes over what a slow phone was still reading
      timeout: 0,
    },
    reducer,
  )
  // redux-persist tells every slice what each of the others gets back at a start: only its own concerns it
  const withoutOthers = (state: never, action: Restored) =>
    action.type === REHYDRATE && action.key !== (kept.key ?? name) && state ? state : persistedReducer(state, action)
  return { name, reducer, persistedReducer: withoutOthers as unknown as Reducer<State>, init }
}
