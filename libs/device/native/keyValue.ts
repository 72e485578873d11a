// The phone's plain storage.

import type { App } from './phone'

type Done = (errors: null, rows?: unknown) => void

export const keyValue = ({ later, kept: { rows } }: App) => ({
  RNCAsyncStorage: {
    multiGet(keys: string[], done: Done) {
      const found = keys.map((key) => [key, rows.get(key) ?? null])
      later(() => done(null, found))
    },
    multiSet(pairs: [string, string][], done: Done) {
      for (const [key, value] of pairs) rows.set(key, value)
      later(() => done(null))
    },
    multiRemove(keys: string[], done: Done) {
      for (const key of keys) rows.delete(key)
      later(() => done(null))
    },
    getAllKeys(done: Done) {
      later(() => done(null, [...rows.keys()]))
    },
  },
})
