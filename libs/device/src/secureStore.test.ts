import * as keyValue from './keyValue'
import { getItem, removeItem, setItem } from './secureStore'

const mockEntries = new Map<string, string>()
const mockWrites = { left: Number.POSITIVE_INFINITY }

// as strict as the strictest phone
jest.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK: 0,
  getItemAsync: async (name: string) => mockEntries.get(name) ?? null,
  deleteItemAsync: async (name: string) => void mockEntries.delete(name),
  setItemAsync: async (name: string, value: string, options: { keychainAccessible: number }) => {
    if (!/^[\w.-]+$/.test(name)) throw new Error(`Invalid key ${name}`)
    if (new TextEncoder().encode(value).length > 2000) throw new Error('Too long')
    if (options.keychainAccessible !== 0) throw new Error('Cannot be read while the phone is locked')
    if (mockWrites.left-- <= 0) throw new Error('The app ended here')
    await new Promise((written) => setTimeout(written, value.length / 200))
    mockEntries.set(name, value)
  },
}))
jest.mock('expo-crypto', () => ({ randomUUID: () => String(Math.random()) }))
jest.mock('@react-native-async-storage/async-storage', () => require('@react-native-async-storage/async-storage/jest/async-storage-mock'))

const session = (guest: string) => JSON.stringify({ guest, token: '🎟ü'.repeat(2000) })

beforeEach(() => {
  mockEntries.clear()
  mockWrites.left = Number.POSITIVE_INFINITY
})

test('keeps a long session under a name with signs in it, apart from its like', async () => {
  await setItem('persist:auth', session('Ada'))
  await setItem('persist_3a_auth', session('Ben'))
  expect(await getItem('persist:auth')).toBe(session('Ada'))
  expect(await getItem('persist_3a_auth')).toBe(session('Ben'))

  await removeItem('persist:auth')
  await removeItem('persist_3a_auth')
  expect(mockEntries.size).toBe(0)
})

test.each([0, 1, 4])('a write that breaks off after %i entries leaves the former value', async (entries) => {
  await setItem('persist:auth', session('Ada'))
  mockWrites.left = entries
  await expect(setItem('persist:auth', session('Ben'))).rejects.toThrow()
  expect(await getItem('persist:auth')).toBe(session('Ada'))
})

test('of two writes at once the later one stays', async () => {
  await Promise.all([setItem('persist:auth', session('Ada')), setItem('persist:auth', 'signed out')])
  expect(await getItem('persist:auth')).toBe('signed out')
})

test('what an earlier install left in the key store is gone', async () => {
  await setItem('persist:auth', session('Ada'))
  await keyValue.removeItem('secureStore.install')
  expect(await getItem('persist:auth')).toBeNull()
  expect(mockEntries.size).toBe(0)
})
