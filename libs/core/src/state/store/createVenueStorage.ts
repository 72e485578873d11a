import { afterInteractions, appState, onAppState } from '@device/appState'
import * as keyValue from '@device/keyValue'
import type { Storage } from 'redux-persist'
import { createFieldStorage } from './createFieldStorage'
import type { Fields } from './isRecord'

type Entries = Record<string, unknown>

/**
 * Stores each venue of a slice's `venueDataMap` in an entry of its own, "persist:poi:ZANO_CR", when it has changed and the app rests.
 * The slice's entry holds the venue ids in their place, beside its other fields.
 */
export function createVenueStorage(): Storage {
  const slice = createFieldStorage(keyValue)
  let latest: Fields = {}
  let stored: Entries = {}

  const entriesNow = () => (latest.venueDataMap ?? {}) as Entries

  /** One at a time, each in a rest of its own: the text of a large park takes long to make. */
  async function nextChanged() {
    await whenIdle()
    const now = entriesNow()
    return Object.keys({ ...stored, ...now }).find((venueId) => stored[venueId] !== now[venueId])
  }

  return {
    ...slice,
    async getItem(key: string): Promise<Fields | undefined> {
      stored = {}
      const fields: Fields | undefined = await slice.getItem(key)
      // an earlier build kept the venues themselves here
      if (!Array.isArray(fields?.venueDataMap)) return fields
      const entries = await Promise.all(fields.venueDataMap.map(async (venueId) => [venueId, await readEntry(`${key}:${venueId}`)]))
      stored = Object.fromEntries(entries.filter(([, entry]) => entry))
      return { ...fields, venueDataMap: { ...stored } }
    },
    async setItem(key: string, fields: Fields): Promise<void> {
      latest = { ...fields }
      // not awaited: it lasts until the app rests
      writeChanges(key)
    },
  }

  async function writeChanges(key: string) {
    for (let venueId = await nextChanged(); venueId; venueId = await nextChanged()) {
      const name = `${key}:${venueId}`
      const entry = entriesNow()[venueId]
      stored[venueId] = entry
      await orWarn(name, entry ? keyValue.setItem(name, JSON.stringify(entry)) : keyValue.removeItem(name))
    }
    await orWarn(key, slice.setItem(key, { ...latest, venueDataMap: Object.keys(entriesNow()) }))
  }
}

const orWarn = (name: string, write: Promise<void>) => write.catch((error) => console.warn(`[storage] "${name}" is not kept:`, error))

/** A venue that cannot be read is loaded anew, and takes no other with it. */
async function readEntry(name: string): Promise<unknown> {
  try {
    return JSON.parse((await keyValue.getItem(name)) ?? 'null')
  } catch {
    return null
  }
}

/** The next idle moment. An app that leaves the screen has none to wait for: the phone may end it without a word. */
function whenIdle(): Promise<void> {
  return new Promise((rests) => {
    if (appState() !== 'active') return rests()
    const ends = [afterInteractions(rest), onAppState(rest)]
    function rest() {
      for (const end of ends) end()
      rests()
    }
  })
}
