// The phone's plain storage, AsyncStorage.

import type { App } from './phone'

type Done = (errors: object[] | null, rows?: unknown) => void

export function keyValue({ schedule, persisted }: App) {
  const { rows } = persisted

  /** Every call fails until a restarted phone is unlocked. Later calls succeed, because the package then reads its files again. */
  function respond(done: Done, work: () => unknown) {
    if (persisted.isLocked) return schedule(() => done([{ message: 'Failed to read storage file.' }]))
    const found = work()
    schedule(() => done(null, found))
  }

  return {
    RNCAsyncStorage: {
      multiGet: (keys: string[], done: Done) => respond(done, () => keys.map((key) => [key, rows.get(key) ?? null])),
      multiSet(pairs: [string, string][], done: Done) {
        respond(done, () => {
          for (const [key, value] of pairs) rows.set(key, value)
        })
      },
      multiRemove(keys: string[], done: Done) {
        respond(done, () => {
          for (const key of keys) rows.delete(key)
        })
      },
      getAllKeys: (done: Done) => respond(done, () => [...rows.keys()]),
    },
  }
}
