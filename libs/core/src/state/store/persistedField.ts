import { getItem } from '@device/keyValue'

/** What a slice has stored of itself, for code that runs without the store. Nothing too if it cannot be read. */
export async function readPersistedField<Value>(key: string, field: string): Promise<Value | undefined> {
  try {
    const value = JSON.parse((await getItem(`persist:${key}`)) ?? '{}')[field]
    return typeof value === 'string' ? JSON.parse(value) : value
  } catch {
    return undefined
  }
}
