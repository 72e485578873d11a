import * as SecureStore from 'expo-secure-store'
import * as keyValue from './keyValue'
import { uuid } from './random'
import { runExclusive } from './runExclusive'
import { splitText } from './splitText'

// Some iPhones reject values above about 2,000 bytes, so a value is split into pieces. A new value goes to the other of two slots, "a" and
// "b". The main entry, which says where the pieces are, is written last: an interrupted write keeps the previous value intact.
const maxPieceBytes = 2000

type Entry = { install: string; slot: string; pieces: string[] }

/**
 * Names may only contain letters, digits, ".", "-" and "_". This also escapes "." and "_", because they have a meaning here: "." separates
 * the parts of a piece's name, and "_" marks an escaped character.
 */
const nameOf = (key: string) => key.replace(/[^A-Za-z0-9-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`)

const piecesOf = (name: string, slot: string, count: number) => Array.from({ length: count }, (_, piece) => `${name}.${slot}.${piece}`)

export function getItem(key: string): Promise<string | null> {
  return runExclusive(`secure ${key}`, async () => {
    const name = nameOf(key)
    const entry = await readEntry(name)
    if (!entry) return null
    if (entry.install !== (await getInstallId())) {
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
    const slot = before?.slot === 'a' ? 'b' : 'a'
    const pieces = splitText(value, maxPieceBytes)
    const names = piecesOf(name, slot, pieces.length)
    await Promise.all(pieces.map((piece, index) => write(names[index]!, piece)))
    await write(name, `${await getInstallId()} ${slot} ${pieces.length}`)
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

/**
 * iOS keeps the secure storage when the app is deleted. Values of another installation may belong to a previous guest, so they count as
 * missing.
 */
function getInstallId(): Promise<string> {
  return runExclusive('secure install', async () => {
    const known = await keyValue.getItem('secureStore.install')
    if (known) return known
    const install = uuid()
    await keyValue.setItem('secureStore.install', install)
    return install
  })
}

/** An unreadable entry counts as missing: otherwise it could never be replaced. */
const asMissing = () => null

async function readEntry(name: string): Promise<Entry | null> {
  const [install, slot, count] = (await SecureStore.getItemAsync(name))?.split(' ') ?? []
  return install && slot && count ? { install, slot, pieces: piecesOf(name, slot, Number(count)) } : null
}

/**
 * Background tasks also run while the phone is locked. By default, iOS does not let them read entries then, and a later write does not
 * change that for an existing entry.
 */
function write(name: string, value: string): Promise<void> {
  return SecureStore.setItemAsync(name, value, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK })
}

async function remove(names: string[]): Promise<void> {
  for (const name of names) await SecureStore.deleteItemAsync(name)
}
