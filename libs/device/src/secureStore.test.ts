import * as keyValue from './keyValue'
import { getItem, removeItem, setItem } from './secureStore'

const mockEntries = new Map<string, string>()
const mockWrites = { left: Number.POSITIVE_INFINITY }

// has the limits of all phones together
jest.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK: 0,
  getItemAsync: async (name: string) => mockEntries.get(name) ?? null,
  deleteItemAsync: async (name: string) => void mockEntries.delete(name),
  setItemAsync: async (name: string, value: string, options: { keychainAccessible: number }) => {
    if (!/^[\w.-]+$/.test(name)) throw new Error(`Invalid key ${name}`)
    if (new TextEncoder().encode(value).length > 2000) throw new Error('Too long')
    if (options.keychainAccessible !== 0) throw new Error('Cannot be read while the phone is locked')
    if (mockWrites.left-- <= 0) throw new Error('The app ended here')
    await new Promise((resolve) => setTimeout(resolve, value.length / 200))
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

test('stores a long session under a key with special characters, apart from similar keys', async () => {
  await setItem('persist:auth', session('Ada'))
  await setItem('persist_3a_auth', session('Ben'))
  expect(await getItem('persist:auth')).toBe(session('Ada'))
  expect(await getItem('persist_3a_auth')).toBe(session('Ben'))

  await removeItem('persist:auth')
  await removeItem('persist_3a_auth')
  expect(mockEntries.size).toBe(0)
})

test.each([0, 1, 4])('keeps the previous value if a write fails after %i entries', async (entries) => {
  await setItem('persist:auth', session('Ada'))
  mockWrites.left = entries
  await expect(setItem('persist:auth', session('Ben'))).rejects.toThrow()
  expect(await getItem('persist:auth')).toBe(session('Ada'))
})

test('keeps the later of two concurrent writes', async () => {
  await Promise.all([setItem('persist:auth', session('Ada')), setItem('persist:auth', 'signed out')])
  expect(await getItem('persist:auth')).toBe('signed out')
})

test('deletes values of an earlier installation', async () => {
  await setItem('persist:auth', session('Ada'))
  await keyValue.removeItem('secureStore.install')
  expect(await getItem('persist:auth')).toBeNull()
  expect(mockEntries.size).toBe(0)
})
