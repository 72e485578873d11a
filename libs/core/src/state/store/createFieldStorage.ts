import type * as keyValue from '@device/keyValue'
import type { Storage } from 'redux-persist'
import type { Fields } from './isRecord'
import { mapValues } from './mapValues'

/**
 * Stores all fields of a slice in one entry, and writes it only when a field has changed. Reuses the JSON of fields that still hold the
 * same object, because serialising a large one is slow.
 */
export function createFieldStorage(entries: typeof keyValue): Storage {
  let values: Fields = {}
  let texts: Record<string, string> = {}

  return {
    ...entries,
    async getItem(key: string): Promise<Fields | undefined> {
      values = {}
      texts = {}
      const entry = await entries.getItem(key)
      if (!entry) return undefined
      const stored: typeof texts = JSON.parse(entry)
      values = mapValues(stored, (text) => JSON.parse(text))
      texts = stored
      return values
    },
    async setItem(key: string, fields: Fields): Promise<void> {
      const before = texts
      texts = mapValues(fields, (value, field) => (value === values[field] && before[field]) || JSON.stringify(value))
      values = { ...fields }
      if (Object.keys({ ...before, ...texts }).some((field) => before[field] !== texts[field]))
        await entries.setItem(key, JSON.stringify(texts))
    },
  }
}
