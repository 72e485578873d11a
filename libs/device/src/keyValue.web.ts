import { browserDatabase } from './browserDatabase'
import { runExclusive } from './runExclusive'

// Local storage is written synchronously, so a write survives even if the page closes right after it, but all entries share about 5 MB.
// Long values are stored in IndexedDB, with a marker in local storage that is written last: an interrupted write changes nothing.
const maxLocalLength = 200_000
const databaseMarker = 'in database'

const withStore = browserDatabase('keyValue')

/** How often each entry was removed or set to a short value. A long value is outdated if its entry has changed while the database was writing. */
const changes = new Map<string, number>()
const countChange = (key: string) => changes.set(key, (changes.get(key) ?? 0) + 1)

export function getItem(key: string): Promise<string | null> {
  return runExclusive(key, async () => {
    const value = localStorage.getItem(key)
    if (value !== databaseMarker) return value
    return (await withStore<string | undefined>('readonly', (store) => store.get(key))) ?? null
  })
}

export async function setItem(key: string, value: string): Promise<void> {
  if (value.length > maxLocalLength) return setLongItem(key, value)
  const wasLong = localStorage.getItem(key) === databaseMarker
  try {
    localStorage.setItem(key, value)
  } catch {
    // local storage is full
    return setLongItem(key, value)
  }
  countChange(key)
  if (wasLong) await runExclusive(key, () => updateDatabase(key))
}

export async function removeItem(key: string): Promise<void> {
  localStorage.removeItem(key)
  countChange(key)
  await runExclusive(key, () => updateDatabase(key))
}

function setLongItem(key: string, value: string): Promise<void> {
  const before = changes.get(key)
  return runExclusive(key, async () => {
    // private windows may have no database
    const entry = await withStore('readwrite', (store) => store.put(value, key)).then(
      () => databaseMarker,
      () => value,
    )
    if (changes.get(key) === before) localStorage.setItem(key, entry)
    else await updateDatabase(key)
  })
}

/**
 * Copies the current entry to the database. Browsers write local storage to disk seconds later: after a crash before that, the previous
 * entry is back, and it may refer to the database.
 */
async function updateDatabase(key: string) {
  const value = localStorage.getItem(key)
  if (value === databaseMarker) return
  await withStore('readwrite', (store) => (value === null ? store.delete(key) : store.put(value, key))).catch(() => {})
}
