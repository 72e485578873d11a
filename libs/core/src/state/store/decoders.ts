import type { EntityState } from '@reduxjs/toolkit'
import { type Fields, isRecord } from './isRecord'

/**
 * Validates a value from outside the app or from storage. Drops members of the wrong type, and returns undefined if the value itself has
 * the wrong type. A valid value is returned as the same object.
 *
 *     const ride = recordOf<Ride>({ id: required(text), tags: listOf(text) }, 'title')
 *     ride({ id: 'wheel', title: 5 }) // { id: 'wheel' }
 *     ride({ title: 'Wheel' }) // undefined, because `id` is required
 */
export type Decoder<Value> = (value: unknown) => Value | undefined

export const text: Decoder<string> = (value) => (typeof value === 'string' ? value : undefined)
export const number: Decoder<number> = (value) => (typeof value === 'number' ? value : undefined)
export const boolean: Decoder<boolean> = (value) => (typeof value === 'boolean' ? value : undefined)
/** For values that the platform sends in either type. */
export const textOrNumber: Decoder<string | number> = (value) => text(value) ?? number(value)

/** For codes: one that consists of digits may arrive as a number, and is converted to text. */
export const code: Decoder<string> = (value) => text(typeof value === 'number' ? String(value) : value)

/** Drops the items that are not valid. Not for lists of lists: if anything is invalid, it flattens them. */
export const listOf =
  <Item>(item: Decoder<Item>): Decoder<Item[]> =>
  (value) => {
    if (!Array.isArray(value)) return undefined
    return value.every((entry) => entry !== undefined && item(entry) === entry) ? value : value.flatMap((entry) => item(entry) ?? [])
  }

/** For a list that must not be undefined: returns an empty one if the value is missing or not a list. */
export const orEmpty =
  <Item>(list: Decoder<Item[]>): Decoder<Item[]> =>
  (value) =>
    list(value) ?? []

const missing = Symbol('missing')

/** For a required member: without it, the whole record is invalid. */
export const required = <Value>(decode: Decoder<Value>) => ((value) => decode(value) ?? missing) as Decoder<Value>

/** Decodes the named members of a record. Returns undefined if a required one is missing or invalid. */
function withMembers(value: unknown, names: string[], decoderAt: (index: number) => Decoder<unknown>): Fields | undefined {
  if (!isRecord(value)) return undefined
  let result = value
  for (let index = 0; index < names.length; index++) {
    const name = names[index]!
    const decoded = decoderAt(index)(value[name])
    if (decoded === missing) return undefined
    if (decoded === value[name]) continue
    if (result === value) result = { ...value }
    if (decoded === undefined) delete result[name]
    else result[name] = decoded
  }
  return result
}

/** Names of the members that are strings, optional ones included. */
type TextsOf<Value> = { [Member in keyof Value]-?: string extends Value[Member] ? Member : never }[keyof Value] & string

/** Takes decoders by member name, then the names of members that are plain text. Members that are not named are not checked. */
export function recordOf<Value extends object>(
  members: { [Member in keyof NoInfer<Value>]?: Decoder<NonNullable<NoInfer<Value>[Member]>> },
  ...texts: TextsOf<NoInfer<Value>>[]
): Decoder<Value> {
  const names = [...texts, ...Object.keys(members)]
  const ofMembers: Decoder<unknown>[] = Object.values(members)
  const decoders = [...texts.map(() => text), ...ofMembers]
  return (value) => withMembers(value, names, (index) => decoders[index]!) as Value | undefined
}

/** For a record with arbitrary keys, such as venue ids. */
export const mapOf =
  <Value>(decode: Decoder<Value>): Decoder<Record<string, Value>> =>
  (value) =>
    withMembers(value, isRecord(value) ? Object.keys(value) : [], () => decode) as Record<string, Value> | undefined

/** For the state of an entity adapter. Also drops ids without a valid entity, and restores a missing `ids` from the entities. */
export function entityStateOf<State extends EntityState<Item, string>, Item = State['entities'][string]>(
  item: Decoder<Item>,
  otherMembers: { [Member in keyof Omit<State, 'ids' | 'entities'>]?: Decoder<NonNullable<State[Member]>> } = {},
): Decoder<State> {
  const table = recordOf<EntityState<Item, string>>({
    ...otherMembers,
    ids: listOf(textOrNumber) as Decoder<string[]>,
    entities: mapOf(item),
  })
  return (value) => {
    const decoded = table(value)
    if (!decoded) return undefined
    const { entities = {}, ids = Object.keys(entities) } = decoded
    const isWhole = decoded.entities && decoded.ids?.every((id) => entities[id])
    return (isWhole ? decoded : { ...decoded, entities, ids: ids.filter((id) => entities[id]) }) as State
  }
}
