import { afterInteractions, appState, onAppState } from '@device/appState'
import * as keyValue from '@device/keyValue'
import type { Storage } from 'redux-persist'
import { createFieldStorage } from './createFieldStorage'
import type { Fields } from './isRecord'

type Entries = Record<string, unknown>

/**
 * Stores each venue of a slice's `venueDataMap` under its own key, such as "persist:poi:ZANO_CR", when it has changed and the app is idle.
 * In the slice's own entry, `venueDataMap` is only the list of venue ids.
 */
export function createVenueStorage(): Storage {
  const sliceStorage = createFieldStorage(keyValue)
  let latest: Fields = {}
  let stored: Entries = {}

  const currentEntries = () => (latest.venueDataMap ?? {}) as Entries

  /** Waits for the app to be idle before each venue, because serialising a large park is slow. */
  async function nextChangedVenueId() {
    await whenIdle()
    const now = currentEntries()
    return Object.keys({ ...stored, ...now }).find((venueId) => stored[venueId] !== now[venueId])
  }

  return {
    ...sliceStorage,
    async getItem(key: string): Promise<Fields | undefined> {
      stored = {}
      const fields: Fields | undefined = await sliceStorage.getItem(key)
      // earlier versions of the app stored the venues themselves here
      if (!Array.isArray(fields?.venueDataMap)) return fields
      const entries = await Promise.all(fields.venueDataMap.map(async (venueId) => [venueId, await readEntry(`${key}:${venueId}`)]))
      stored = Object.fromEntries(entries.filter(([, entry]) => entry))
      return { ...fields, venueDataMap: { ...stored } }
    },
    async setItem(key: string, fields: Fields): Promise<void> {
      latest = { ...fields }
      // not awaited, because it waits until the app is idle
      writeChanges(key)
    },
  }

  async function writeChanges(key: string) {
    for (let venueId = await nextChangedVenueId(); venueId; venueId = await nextChangedVenueId()) {
      const name = `${key}:${venueId}`
      const entry = currentEntries()[venueId]
      stored[venueId] = entry
      await warnOnFailure(name, entry ? keyValue.setItem(name, JSON.stringify(entry)) : keyValue.removeItem(name))
    }
    await warnOnFailure(key, sliceStorage.setItem(key, { ...latest, venueDataMap: Object.keys(currentEntries()) }))
  }
}

const warnOnFailure = (name: string, write: Promise<void>) =>
  write.catch((error) => console.warn(`[storage] Failed to write "${name}":`, error))

/** Returns null for an unreadable entry: that venue is downloaded again, and the others are not affected. */
async function readEntry(name: string): Promise<unknown> {
  try {
    return JSON.parse((await keyValue.getItem(name)) ?? 'null')
  } catch {
    return null
  }
}

/** Resolves when the app is idle, or immediately when it leaves the foreground: the phone may then kill it at any time. */
function whenIdle(): Promise<void> {
  return new Promise((resolve) => {
    if (appState() !== 'active') return resolve()
    const unsubscribes = [afterInteractions(finish), onAppState(finish)]
    function finish() {
      for (const unsubscribe of unsubscribes) unsubscribe()
      resolve()
    }
  })
}
