import { appState } from '@device/appState'
import * as keyValue from '@device/keyValue'
import * as secureStore from '@device/secureStore'
import { whenActive } from './whenActive'

/** Reads from secure storage. Moves entries there that earlier versions of the app left in plain storage; `tidy` converts those first. */
export async function readSecureEntry(key: string, tidy = (plain: string) => plain): Promise<string | null> {
  const [secure, plain] = await Promise.all([secureStore.getItem(key), keyValue.getItem(key)])
  if (plain === null) return secure
  if (secure === null) await secureStore.setItem(key, tidy(plain))
  await keyValue.removeItem(key)
  return secure ?? tidy(plain)
}

export async function removeSecureEntry(key: string): Promise<void> {
  await Promise.all([secureStore.removeItem(key), keyValue.removeItem(key)])
}

/** Entries that exist but could not be read since the start, each with the latest value to write. They are not overwritten yet. */
const unread = new Map<string, string | undefined>()

/** Whether the entry exists but could not be read. The slice then started empty, although the stored state may still be valid. */
export const isUnread = (key: string) => unread.has(key)

/** Entries that are preloaded before the store reads them. */
const ahead = new Map<string, Promise<string | null>>()

/** Preloads an entry while the store is still being created, because secure storage is slow to open. */
export function readAhead(key: string) {
  const entry = readSecureEntry(key)
  // the store handles the failure when it reads the entry
  entry.catch(() => {})
  ahead.set(key, entry)
}

function takeRead(key: string) {
  const entry = ahead.get(key)
  ahead.delete(key)
  return entry ?? readSecureEntry(key)
}

/** Secure storage is unreadable until a restarted phone is first unlocked. If the phone starts the app before that, this waits. */
export async function getItem(key: string): Promise<string | null> {
  try {
    const value = await takeRead(key)
    unread.delete(key)
    return value
  } catch (error) {
    if (appState() === 'active') {
      unread.set(key, undefined)
      setTimeout(() => readOnceMore(key), retryDelayMs)
      throw error
    }
    await whenActive()
    return getItem(key)
  }
}

/** If the entry could not be read, the new value is held back until the entry is readable or given up. */
export async function setItem(key: string, value: string): Promise<void> {
  if (unread.has(key)) unread.set(key, value)
  else await secureStore.setItem(key, value)
}

export async function removeItem(key: string): Promise<void> {
  unread.delete(key)
  await removeSecureEntry(key)
}

const retryDelayMs = 5000

/** If an unlocked phone fails twice, it will always fail. */
async function readOnceMore(key: string) {
  await whenActive()
  await readSecureEntry(key).catch(() => giveUpUnread(key))
}

/** Replaces an unreadable entry with the latest value. */
export async function giveUpUnread(key: string): Promise<void> {
  const latest = unread.get(key)
  unread.delete(key)
  if (latest !== undefined) await secureStore.setItem(key, latest)
}
