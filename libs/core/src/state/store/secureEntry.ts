import { appState } from '@device/appState'
import * as keyValue from '@device/keyValue'
import * as secureStore from '@device/secureStore'
import { whenActive } from './whenActive'

/** Earlier builds kept these entries in plain storage: one that still lies there moves, without what `tidy` leaves out. */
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

/** Entries that this start could not read. They are not written over: each has here the latest text that was meant for it. */
const unread = new Map<string, string | undefined>()

/** The entry is there but could not be read: the slice began empty, and what is stored may be better. */
export const isUnread = (key: string) => unread.has(key)

/** Entries that are being read before the store asks for them. */
const ahead = new Map<string, Promise<string | null>>()

/** A key store takes long to open: who knows that the store is about to be made opens it meanwhile. */
export function readAhead(key: string) {
  const entry = readSecureEntry(key)
  // the store meets the failure itself
  entry.catch(() => {})
  ahead.set(key, entry)
}

function takeRead(key: string) {
  const entry = ahead.get(key)
  ahead.delete(key)
  return entry ?? readSecureEntry(key)
}

/** The storage of slices. Until a restarted phone is first unlocked nothing can be read, and the phone may start the app before that. */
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

/** Where the entry could not be read, the new text waits until it can be, or is given up. */
export async function setItem(key: string, value: string): Promise<void> {
  if (unread.has(key)) unread.set(key, value)
  else await secureStore.setItem(key, value)
}

export async function removeItem(key: string): Promise<void> {
  unread.delete(key)
  await removeSecureEntry(key)
}

/** In ms, before the second try. */
const retryDelayMs = 5000

/** An unlocked phone that fails twice will always fail. */
async function readOnceMore(key: string) {
  await whenActive()
  await readSecureEntry(key).catch(() => giveUpUnread(key))
}

/** The entry that could not be read is of no more use: the latest text takes its place. */
export async function giveUpUnread(key: string): Promise<void> {
  const latest = unread.get(key)
  unread.delete(key)
  if (latest !== undefined) await secureStore.setItem(key, latest)
}
