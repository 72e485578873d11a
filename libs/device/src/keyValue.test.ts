import AsyncStorage from '@react-native-async-storage/async-storage'
import { Platform } from 'react-native'
import { getItem, removeItem, setItem } from './keyValue'

jest.mock('@react-native-async-storage/async-storage', () => require('@react-native-async-storage/async-storage/jest/async-storage-mock'))

const bytes = (text: string | null) => new TextEncoder().encode(text ?? '').length
const rows = async () => AsyncStorage.multiGet(await AsyncStorage.getAllKeys())

beforeEach(() => AsyncStorage.clear())

describe('on Android', () => {
  beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'))
  afterEach(() => jest.restoreAllMocks())

  test('splits a value that is too long for one row, and removes all of its rows later', async () => {
    const long = '🎢é'.repeat(700_000)
    await setItem('map', long)
    expect(await getItem('map')).toBe(long)
    for (const [, row] of await rows()) expect(bytes(row)).toBeLessThan(2_000_000)

    await setItem('map', 'short')
    expect(await rows()).toEqual([['map', 'short']])

    await setItem('map', long)
    await removeItem('map')
    expect(await rows()).toEqual([])
  })

  test('never reads a value that is only half written', async () => {
    const [first, second] = ['a'.repeat(2_500_000), 'b'.repeat(4_500_000)]
    await setItem('map', first)
    const [before, , after] = await Promise.all([getItem('map'), setItem('map', second), getItem('map')])
    expect(before === first && after === second).toBe(true)
  })
})
