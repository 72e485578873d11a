import { isRecord } from '@core/state/store/isRecord'

/** Gives what has come from outside or from storage if it is of the right kind, else nothing. */
export type Reader<Value> = (value: unknown) => Value | undefined

const ofType =
  <Value>(type: string): Reader<Value> =>
  (value) =>
    typeof value === type ? (value as Value) : undefined

export const text = ofType<string>('string')
export const number = ofType<number>('number')
export const flag = ofType<boolean>('boolean')

/** Without the items that are of another kind. */
export const list =
  <Item>(read: Reader<Item>): Reader<Item[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read).filter((item) => item !== undefined) : undefined

/** Records by names of their own, such as ids. */
export const named =
  <Value>(read: Reader<Value>): Reader<Record<string, Value>> =>
  (value) => {
    if (!isRecord(value)) return undefined
    const members = Object.entries(value).map(([name, member]) => [name, read(member)] as const)
    return Object.fromEntries(members.filter((member): member is [string, Value] => member[1] !== undefined))
  }

export type Members<Value> = { [Name in keyof Value]-?: Reader<NonNullable<Value[Name]>> }

/** A member of the wrong kind counts as missing. What it has besides these stays: some records are sent back whole. */
export const record =
  <Value extends object>(members: Members<Value>): Reader<Value> =>
  (value) => {
    if (!isRecord(value)) return undefined
    const found = { ...value }
    for (const [name, read] of Object.entries<Reader<unknown>>(members)) {
      found[name] = read(value[name])
      if (found[name] === undefined) delete found[name]
    }
    return found as Value
  }

/** A record is of no use without this member. */
export const having =
  <Value extends object>(name: keyof Value, read: Reader<Value>): Reader<Value> =>
  (value) => {
    const found = read(value)
    return found?.[name] === undefined ? undefined : found
  }
