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
  /** The reducer with redux-persist around it: restores the persisted fields at start and writes them after each change. */
  persistedReducer: Reducer<State>
  /** Registers the slice's listeners. The store calls it once, in the order of `frame/start/slices.ts`. */
  init?: () => void
}

type Field<State> = keyof State & string

/** Which fields of a slice to persist, and how. By default all of them, in plain storage. */
type PersistOptions<State> = {
  /** storage key, after the prefix "persist:"; defaults to the slice's name */
  key?: string
  only?: Field<State>[]
  except?: Field<State>[]
  /** in the phone's secure storage instead of plain storage */
  secure?: boolean
  /** for a large `venueDataMap`: each venue has its own storage entry, written when the app is idle */
  byVenue?: State extends VenueScoped<unknown> ? true : never
  version?: number
  /** runs on every restore; the stored version is `_persist.version` in `restored` */
  migrate?: (restored: unknown) => Promise<Partial<State> | undefined>
  /** validates the stored state: values of the wrong type are dropped */
  decode?: Decoder<State>
}

// redux-persist passes the fields on unserialised, so that the storage can tell which have changed; its types lack `deserialize`
const withoutSerialising = { serialize: false, deserialize: false }

/** Whether a slice has been restored. The session may take much longer than the others, because it comes from secure storage. */
export const isRestored = (slice: object) => (slice as { _persist?: { rehydrated: boolean } })._persist?.rehydrated !== false

type Restored = { type: string; key?: string }

/**
 * Adds persistence to a reducer. A storage entry is a JSON object whose values are JSON strings, one for each field: background tasks,
 * which run without the store, rely on this format (`persistedField.ts`). With `byVenue`, the venues have entries of their own.
 */
export function sliceModule<State>(
  name: string,
  reducer: Reducer<State>,
  options: PersistOptions<State> = {},
  init?: () => void,
): SliceModule<State> {
  const isPersisted = (field: string) =>
    options.only ? options.only.includes(field as Field<State>) : !options.except?.includes(field as Field<State>)

  // drops fields that earlier versions of the app persisted and this one does not
  const pickPersisted = (restored: object | undefined) =>
    restored && Object.fromEntries(Object.entries(restored).filter(([field]) => isPersisted(field)))
  const validate = (stored: object | undefined) => (options.decode ? options.decode(stored) : stored)

  const persistedReducer = persistReducer(
    {
      key: options.key ?? name,
      storage: options.byVenue ? createVenueStorage() : createFieldStorage(options.secure ? secureEntry : keyValue),
      ...withoutSerialising,
      whitelist: options.only,
      blacklist: options.except,
      version: options.version,
      migrate: async (restored) => validate(pickPersisted(options.migrate ? await options.migrate(restored) : restored)) as typeof restored,
      // no timeout: after the default of 5 s, a slow phone would overwrite state that it is still reading
      timeout: 0,
    },
    reducer,
  )
  // redux-persist sends every slice the REHYDRATE actions of all the others too: ignore those
  const ignoringOthers = (state: never, action: Restored) =>
    action.type === REHYDRATE && action.key !== (options.key ?? name) && state ? state : persistedReducer(state, action)
  return { name, reducer, persistedReducer: ignoringOthers as unknown as Reducer<State>, init }
}
