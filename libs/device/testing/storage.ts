import { phone } from './phone'

/** The common implementation of `keyValue` and `secureStore`, which have separate entries. */
export const storage = (entries: () => Map<string, string>) => ({
  async getItem(key: string): Promise<string | null> {
    if (phone.failingStorage === 'read') throw new Error(`Cannot read "${key}"`)
    return entries().get(key) ?? null
  },

  async setItem(key: string, value: string): Promise<void> {
    if (phone.failingStorage === 'write') throw new Error(`Cannot write "${key}"`)
    entries().set(key, value)
  },

  async removeItem(key: string): Promise<void> {
    if (phone.failingStorage === 'write') throw new Error(`Cannot remove "${key}"`)
    entries().delete(key)
  },
})
