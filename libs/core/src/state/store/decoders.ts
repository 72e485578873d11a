import type { EntityState } from '@reduxjs/toolkit'
import { type Fields, isRecord } from './isRecord'

/**
 * Reads a value from outside or from storage, which may be anything. Members of a wrong type are left out, and a value that is of
 * a wrong type itself gives nothing. One without a fault comes back as the same object.
 *
 *     const ride = recordOf<Ride>({ id: needed(text), tags: listOf(text) }, 'title')
 *     ride({ id: 'wheel', title: 5 }) // { id: 'wheel' }
 *     ride({ title: 'Wheel' }) // undefined, since it needs its id
 */
export type Decoder<Value> = (value: unknown) => Value | undefined

export const text: Decoder<string> = (value) => (typeof value === 'string' ? value : undefined)
export const number: Decoder<number> = (value) => (typeof value === 'number' ? value : undefined)
export const flag: Decoder<boolean> = (value) => (typeof value === 'boolean' ? value : undefined)
/** Where services are free to write the one or the other. */
export const textOrNumber: Decoder<string | number> = (value) => text(value) ?? number(value)

/** A code of digits alone may come as a number: it is read as text. */
export const code: Decoder<string> = (value) => text(typeof value === 'number' ? String(value) : value)

/** Without the items that are of another kind. */
export const listOf =
  <Item>(item: Decoder<Item>): Decoder<Item[]> =>
  (value) => {
    if (!Array.isArray(value)) return undefined
    return value.every((one) => one !== undefined && item(one) === one) ? value : value.flatMap((one) => item(one) ?? [])
  }

/** For a list that readers count on: an empty one where there is none. */
export const orEmpty =
  <Item>(list: Decoder<Item[]>): Decoder<Item[]> =>
  (value) =>
    list(value) ?? []

const missing = Symbol('missing')

/** For a member without which the whole record is of no use. */
export const required = <Value>(kind: Decoder<Value>) => ((value) => kind(value) ?? missing) as Decoder<Value>

/** The record with each of these members as its kind reads it. Nothing if one is missing that is needed. */
function withMembers(value: unknown, names: string[], kindOf: (index: number) => Decoder<unknown>): Fields | undefined {
  if (!isRecord(value)) return undefined
  let whole = value
  for (let index = 0; index < names.length; index++) {
    const name = names[index]!
    const found = kindOf(index)(value[name])
    if (found === missing) return undefined
    if (found === value[name]) continue
    if (whole === value) whole = { ...value }
    if (found === undefined) delete whole[name]
    else whole[name] = found
  }
  return whole
}

/** Members that hold a text, if anything. */
type TextsOf<Value> = { [Member in keyof Value]-?: string extends Value[Member] ? Member : never }[keyof Value] & string

/** For members that are texts the names suffice, after the other members. What is not named at all stays as it is. */
export function recordOf<Value extends object>(
  members: { [Member in keyof NoInfer<Value>]?: Decoder<NonNullable<NoInfer<Value>[Member]>> },
  ...texts: TextsOf<NoInfer<Value>>[]
): Decoder<Value> {
  const names = [...texts, ...Object.keys(members)]
  const ofMembers: Decoder<unknown>[] = Object.values(members)
  const kinds = [...texts.map(() => text), ...ofMembers]
  return (value) => withMembers(value, names, (index) => kinds[index]!) as Value | undefined
}

/** Values under names that nobody knows beforehand, such as the ids of venues. */
export const mapOf =
  <Value>(kind: Decoder<Value>): Decoder<Record<string, Value>> =>
  (value) =>
    withMembers(value, isRecord(value) ? Object.keys(value) : [], () => kind) as Record<string, Value> | undefined

/** What an entity adapter keeps: its ids are those of the records that are there. */
export function tableOf<State extends EntityState<Item, string>, Item = State['entities'][string]>(
  item: Decoder<Item>,
  others: { [Member in keyof Omit<State, 'ids' | 'entities'>]?: Decoder<NonNullable<State[Member]>> } = {},
): Decoder<State> {
  const table = recordOf<EntityState<Item, string>>({ ...others, ids: listOf(textOrNumber) as Decoder<string[]>, entities: mapOf(item) })
  return (value) => {
    const found = table(value)
    if (!found) return undefined
    const { entities = {}, ids = Object.keys(entities) } = found
    const isWhole = found.entities && found.ids?.every((id) => entities[id])
    return (isWhole ? found : { ...found, entities, ids: ids.filter((id) => entities[id]) }) as State
  }
}
