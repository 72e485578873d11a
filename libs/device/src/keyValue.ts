import AsyncStorage from '@react-native-async-storage/async-storage'
import { Platform } from 'react-native'
import { runExclusive } from './runExclusive'
import { splitText } from './splitText'

// Android cannot read rows above 2 MB. There, a longer value is split into several rows, and the key's own row has their number.
const maxRowBytes = 1_900_000
const rowCountPattern = /^cut into (\d+)$/
const rowName = (key: string, row: number | '') => `${key}/cut/${row}`

export function getItem(key: string): Promise<string | null> {
  return runExclusive(key, async () => {
    const value = await AsyncStorage.getItem(key)
    const count = Number(value?.match(rowCountPattern)?.[1] ?? 0)
    if (!count) return value
    const rows = await AsyncStorage.multiGet(Array.from({ length: count }, (_, row) => rowName(key, row)))
    return rows.map(([, piece]) => piece).join('')
  })
}

export function setItem(key: string, value: string): Promise<void> {
  return runExclusive(key, async () => {
    const pieces = Platform.OS === 'android' ? splitText(value, maxRowBytes) : [value]
    if (pieces.length === 1) {
      await AsyncStorage.setItem(key, value)
      return removeRows(key, 0)
    }
    // one transaction: a failed write keeps the previous value intact
    const rows = pieces.map((piece, row): [string, string] => [rowName(key, row), piece])
    await AsyncStorage.multiSet([[key, `cut into ${rows.length}`], ...rows]).catch(([error]: Error[]) => Promise.reject(error))
    await removeRows(key, rows.length)
  })
}

export function removeItem(key: string): Promise<void> {
  return runExclusive(key, async () => {
    await AsyncStorage.removeItem(key)
    await removeRows(key, 0)
  })
}

/** Deletes rows that a longer value has left, from index `from` on. */
async function removeRows(key: string, from: number) {
  if (Platform.OS !== 'android') return
  const prefix = rowName(key, '')
  const rows = (await AsyncStorage.getAllKeys()).filter((name) => name.startsWith(prefix) && Number(name.slice(prefix.length)) >= from)
  if (rows.length) await AsyncStorage.multiRemove(rows)
}
