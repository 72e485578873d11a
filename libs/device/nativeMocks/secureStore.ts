// The phone's secure storage. On iOS the phone may be locked while the app is in the background: then only entries can be read that were
// created with `AFTER_FIRST_UNLOCK`. After a restart, iOS allows none until the phone is first unlocked (`isLocked`).

import { expoModule } from './expo'
import type { App } from './phone'

/** Some iPhones reject longer values. */
const maxLength = 2048
/** The package's constants for when an entry can be read. */
const afterFirstUnlock = 0
const whenUnlocked = 5

export const secureStore = ({ system, state, persisted, persisted: { secrets } }: App) => ({
  ExpoSecureStore: expoModule({
    AFTER_FIRST_UNLOCK: afterFirstUnlock,
    async getValueWithKeyAsync(key: string) {
      const secret = secrets.get(key)
      const isUnreadable = system === 'ios' && state() === 'background' && secret?.accessible === whenUnlocked
      if (isUnreadable || (secret && persisted.isLocked)) throw new Error('User interaction is not allowed.')
      return secret?.value ?? null
    },
    async setValueWithKeyAsync(value: string, key: string, { keychainAccessible = whenUnlocked }) {
      if (persisted.isLocked) throw new Error('User interaction is not allowed.')
      if (value.length > maxLength) throw new Error(`The value of ${key} is too long`)
      secrets.set(key, { value, accessible: secrets.get(key)?.accessible ?? keychainAccessible })
    },
    async deleteValueWithKeyAsync(key: string) {
      secrets.delete(key)
    },
  }),
})
