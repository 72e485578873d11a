import { appState } from '@device/appState'
import * as keyValue from '@device/keyValue'
import * as secureStore from '@device/secureStore'
import { whenActive } from './whenActive'

/** Reads from secure storage. Entries that earlier versions left in plain storage are first converted with `convert` and moved there. */
export async function readSecureEntry(key: string, convert = (plain: string) => plain): Promise<string | null> {
  const [secure, plain] = await Promise.all([secureStore.getItem(key), keyValue.getItem(key)])
  if (plain === null) return secure
  if (secure === null) await secureStore.setItem(key, convert(plain))
  await keyValue.removeItem(key)
  return secure ?? convert(plain)
}

export async function removeSecureEntry(key: string): Promise<void> {
  await Promise.all([secureStore.removeItem(key), keyValue.removeItem(key)])
}

/** Entries that could not be read at start. Maps each to the latest value that the app wanted to write in the meantime. */
const unreadable = new Map<string, string | undefined>()

/** Whether the entry could not be read. The slice then started empty, although the stored state may still be valid. */
export const isUnreadable = (key: string) => unreadable.has(key)

/** Entries that are preloaded before the store reads them. */
const preloaded = new Map<string, Promise<string | null>>()

/** Preloads an entry while the store is still being created, because secure storage is slow to open. */
export function preloadSecureEntry(key: string) {
  const entry = readSecureEntry(key)
  // the store handles the failure when it reads the entry
  entry.catch(() => {})
  preloaded.set(key, entry)
}

function takePreloaded(key: string) {
  const entry = preloaded.get(key)
  preloaded.delete(key)
  return entry ?? readSecureEntry(key)
}

/** Secure storage is unreadable until a restarted phone is first unlocked. If the app starts earlier, waits until the guest opens it. */
export async function getItem(key: string): Promise<string | null> {
  try {
    const value = await takePreloaded(key)
    unreadable.delete(key)
    return value
  } catch (error) {
    if (appState() === 'active') {
      unreadable.set(key, undefined)
      setTimeout(() => retryRead(key), retryDelayMs)
      throw error
    }
    await whenActive()
    return getItem(key)
  }
}

/** Does not overwrite an entry that could not be read: the new value is written only if the entry is given up. */
export async function setItem(key: string, value: string): Promise<void> {
  if (unreadable.has(key)) unreadable.set(key, value)
  else await secureStore.setItem(key, value)
}

export async function removeItem(key: string): Promise<void> {
  unreadable.delete(key)
  await removeSecureEntry(key)
}

const retryDelayMs = 5000

/** Gives the entry up if reading it fails again on an unlocked phone: it will then always fail. Otherwise, keeps it for the next start. */
async function retryRead(key: string) {
  await whenActive()
  await readSecureEntry(key).catch(() => replaceUnreadableEntry(key))
}

/** Gives up an unreadable entry: writes the latest value that `setItem` has held back, if any, and lets it write again. */
export async function replaceUnreadableEntry(key: string): Promise<void> {
  const latest = unreadable.get(key)
  unreadable.delete(key)
  if (latest !== undefined) await secureStore.setItem(key, latest)
}
