import { phone } from '@device/phone'

/** Puts into storage what an earlier start of the app has kept of a slice. */
export function seedPersistedSlice(name: string, fields: object) {
  const texts = Object.entries(fields).map(([field, value]) => [field, JSON.stringify(value)])
  phone.stored.set(`persist:${name}`, JSON.stringify(Object.fromEntries(texts)))
}
