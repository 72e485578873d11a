import * as SecureStore from 'expo-secure-store'
import * as keyValue from './keyValue'
import { uuid } from './random'
import { runExclusive } from './runExclusive'
import { splitText } from './splitText'

// Some iPhones refuse values above 2,000 bytes, so a value lies in pieces. The entry under its own name says where they are
// and is written last: a write that is cut short leaves the former value whole.
const pieceBytes = 2000

type Entry = { install: string; round: string; pieces: string[] }

/** Only letters, digits, ".", "-" and "_" may stand in a name. */
const nameOf = (key: string) => key.replace(/[^A-Za-z0-9-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`)

const piecesOf = (name: string, round: string, count: number) => Array.from({ length: count }, (_, piece) => `${name}.${round}.${piece}`)

export function getItem(key: string): Promise<string | null> {
  return runExclusive(`secure ${key}`, async () => {
    const name = nameOf(key)
    const entry = await readEntry(name)
    if (!entry) return null
    if (entry.install !== (await thisInstall())) {
      await remove([name, ...entry.pieces])
      return null
    }
    const pieces = await Promise.all(entry.pieces.map((piece) => SecureStore.getItemAsync(piece)))
    return pieces.includes(null) ? null : pieces.join('')
  })
}

export function setItem(key: string, value: string): Promise<void> {
  return runExclusive(`secure ${key}`, async () => {
    const name = nameOf(key)
    const before = await readEntry(name).catch(asMissing)
    const round = before?.round === 'a' ? 'b' : 'a'
    const pieces = splitText(value, pieceBytes)
    const names = piecesOf(name, round, pieces.length)
    await Promise.all(pieces.map((piece, at) => write(names[at]!, piece)))
    await write(name, `${await thisInstall()} ${round} ${pieces.length}`)
    await remove(before?.pieces ?? [])
  })
}

export function removeItem(key: string): Promise<void> {
  return runExclusive(`secure ${key}`, async () => {
    const name = nameOf(key)
    const entry = await readEntry(name).catch(asMissing)
    await remove([name, ...(entry?.pieces ?? [])])
  })
}

/** An iPhone keeps its key store when the app is deleted: what another install wrote is a former guest's, and counts as missing. */
function thisInstall(): Promise<string> {
  return runExclusive('secure install', async () => {
    const known = await keyValue.getItem('secureStore.install')
    if (known) return known
    const install = uuid()
    await keyValue.setItem('secureStore.install', install)
    return install
  })
}

/** An entry that cannot be read counts as missing, or no other value could take its place. */
const asMissing = () => null

async function readEntry(name: string): Promise<Entry | null> {
  const [install, round, count] = (await SecureStore.getItemAsync(name))?.split(' ') ?? []
  return install && round && count ? { install, round, pieces: piecesOf(name, round, Number(count)) } : null
}

/** Background tasks run while the phone is locked; by default nothing could be read then, and a later write does not change it. */
function write(name: string, value: string): Promise<void> {
  return SecureStore.setItemAsync(name, value, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK })
}

async function remove(names: string[]): Promise<void> {
  for (const name of names) await SecureStore.deleteItemAsync(name)
}
