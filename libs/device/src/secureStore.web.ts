import { browserDatabase } from './browserDatabase'
import { runExclusive } from './runExclusive'

// Browsers have no secure storage. Values are encrypted with a key that scripts can use but not export; both are stored in IndexedDB.
type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

const inStore = browserDatabase('secureStore')
const valueName = (key: string) => `value ${key}`

/** Plain http pages cannot encrypt, so there values are only kept until the page closes. */
const untilThePageCloses = new Map<string, string>()
const canSeal = () => typeof crypto.subtle !== 'undefined'

export function getItem(key: string): Promise<string | null> {
  return runExclusive(`secure ${key}`, async () => {
    if (!canSeal()) return untilThePageCloses.get(key) ?? null
    // in parallel, because the database is slow while the page starts
    const [sealed, known] = await Promise.all([inStore<Sealed | undefined>('readonly', (store) => store.get(valueName(key))), knownKey()])
    if (!sealed) return null
    const bytes = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, known ?? (await sealingKey()), sealed.data)
    return new TextDecoder().decode(bytes)
  })
}

export function setItem(key: string, value: string): Promise<void> {
  return runExclusive(`secure ${key}`, async () => {
    if (!canSeal()) return void untilThePageCloses.set(key, value)
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await sealingKey(), new TextEncoder().encode(value))
    await inStore('readwrite', (store) => store.put({ iv, data } satisfies Sealed, valueName(key)))
  })
}

export function removeItem(key: string): Promise<void> {
  return runExclusive(`secure ${key}`, async () => {
    if (!canSeal()) return void untilThePageCloses.delete(key)
    await inStore('readwrite', (store) => store.delete(valueName(key)))
  })
}

const knownKey = () => inStore<CryptoKey | undefined>('readonly', (store) => store.get('key'))

async function sealingKey(): Promise<CryptoKey> {
  const known = await knownKey()
  if (known) return known
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  // `add` fails if another tab was faster: then its key is used
  await inStore('readwrite', (store) => store.add(fresh, 'key')).catch(() => {})
  return (await knownKey()) ?? Promise.reject(new Error('The browser has not stored the encryption key'))
}
