import { browserDatabase } from './browserDatabase'
import { runExclusive } from './runExclusive'

// Local storage is written at once, so a page may close right after, but all entries share some 5 MB of it. A longer value lies
// in a database and its entry in local storage says so. What stands in local storage counts: a write that is cut short changes nothing.
const longest = 200_000
const inDatabase = 'in database'

const inStore = browserDatabase('keyValue')

/** How often each entry was changed in local storage. A long value that is still on its way into the database is outdated by a change. */
const changes = new Map<string, number>()
const noteChange = (key: string) => changes.set(key, (changes.get(key) ?? 0) + 1)

export function getItem(key: string): Promise<string | null> {
  return runExclusive(key, async () => {
    const value = localStorage.getItem(key)
    if (value !== inDatabase) return value
    return (await inStore<string | undefined>('readonly', (store) => store.get(key))) ?? null
  })
}

export async function setItem(key: string, value: string): Promise<void> {
  if (value.length > longest) return setLongItem(key, value)
  const wasLong = localStorage.getItem(key) === inDatabase
  try {
    localStorage.setItem(key, value)
  } catch {
    // it is full
    return setLongItem(key, value)
  }
  noteChange(key)
  if (wasLong) await runExclusive(key, () => updateDatabase(key))
}

export async function removeItem(key: string): Promise<void> {
  localStorage.removeItem(key)
  noteChange(key)
  await runExclusive(key, () => updateDatabase(key))
}

function setLongItem(key: string, value: string): Promise<void> {
  const before = changes.get(key)
  return runExclusive(key, async () => {
    // a private window may have no database
    const entry = await inStore('readwrite', (store) => store.put(value, key)).then(
      () => inDatabase,
      () => value,
    )
    if (changes.get(key) === before) localStorage.setItem(key, entry)
    else await updateDatabase(key)
  })
}

/**
 * Brings the database in line with local storage. That one reaches the disk seconds later: a browser that crashes before goes back
 * to the former entry, which may point to the database.
 */
async function updateDatabase(key: string) {
  const value = localStorage.getItem(key)
  if (value === inDatabase) return
  await inStore('readwrite', (store) => (value === null ? store.delete(key) : store.put(value, key))).catch(() => {})
}
