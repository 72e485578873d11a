import { browserDatabase } from './browserDatabase'
import { runExclusive } from './runExclusive'
import { reportDatabaseWrite } from './tabs.web'

// Browsers have no secure storage. Values are encrypted with a key that scripts can use but not export; both are stored in IndexedDB.
type Encrypted = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

const withStore = browserDatabase('secureStore')
const valueName = (key: string) => `value ${key}`

/** Plain http pages cannot encrypt, so there values are only kept until the page closes. */
const memory = new Map<string, string>()
const canEncrypt = () => typeof crypto.subtle !== 'undefined'

export function getItem(key: string): Promise<string | null> {
  return runExclusive(`secure ${key}`, async () => {
    if (!canEncrypt()) return memory.get(key) ?? null
    // in parallel, because the database is slow while the page starts
    const [encrypted, known] = await Promise.all([
      withStore<Encrypted | undefined>('readonly', (store) => store.get(valueName(key))),
      storedKey(),
    ])
    if (!encrypted) return null
    const bytes = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: encrypted.iv }, known ?? (await encryptionKey()), encrypted.data)
    return new TextDecoder().decode(bytes)
  })
}

export function setItem(key: string, value: string): Promise<void> {
  return runExclusive(`secure ${key}`, async () => {
    if (!canEncrypt()) return void memory.set(key, value)
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await encryptionKey(), new TextEncoder().encode(value))
    await withStore('readwrite', (store) => store.put({ iv, data } satisfies Encrypted, valueName(key)))
    reportDatabaseWrite()
  })
}

export function removeItem(key: string): Promise<void> {
  return runExclusive(`secure ${key}`, async () => {
    if (!canEncrypt()) return void memory.delete(key)
    await withStore('readwrite', (store) => store.delete(valueName(key)))
    reportDatabaseWrite()
  })
}

const storedKey = () => withStore<CryptoKey | undefined>('readonly', (store) => store.get('key'))

async function encryptionKey(): Promise<CryptoKey> {
  const known = await storedKey()
  if (known) return known
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  // `add` fails if another tab was faster: then its key is used
  await withStore('readwrite', (store) => store.add(created, 'key')).catch(() => {})
  return (await storedKey()) ?? Promise.reject(new Error('The browser has not stored the encryption key'))
}
