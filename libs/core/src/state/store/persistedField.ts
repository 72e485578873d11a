import { getItem } from '@device/keyValue'

/** Reads one field of a slice from plain storage, for code that runs without the store. Returns undefined if missing or unreadable. */
export async function readPersistedField<Value>(key: string, field: string): Promise<Value | undefined> {
  try {
    const value = JSON.parse((await getItem(`persist:${key}`)) ?? '{}')[field]
    return typeof value === 'string' ? JSON.parse(value) : value
  } catch {
    return undefined
  }
}
