import { phone } from '@device/phone'

/** Writes a slice's persisted state to storage, as if an earlier start of the app had saved it. */
export function seedPersistedSlice(name: string, fields: object) {
  const texts = Object.entries(fields).map(([field, value]) => [field, JSON.stringify(value)])
  phone.stored.set(`persist:${name}`, JSON.stringify(Object.fromEntries(texts)))
}
