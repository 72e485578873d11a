import { type Values, valuesOf } from './enumerations'

/**
 * The type of a member: a simple type such as `text` (see `SimpleTypes` in shapes.ts), or a record. `Image`, `Image[]` and `Image{}`
 * are a record, a list of records and a map of records. `flag=default` is a flag with the key `default` in the JSON. `text!` is required,
 * but when reading, only a missing `Image[]`, `Image{}` or `set` throws.
 *
 * `['ON', 'OFF']` is an enumeration, `['ON', 'OFF', '!']` a required one, and `[['ON', 'OFF']]` a list of its values.
 */
type Kind = string | Values | readonly [Values]

/**
 * The members of a record, in the order in which they are written. Special keys: `...` names the parent record, whose members come first;
 * `...rest` keeps keys that are not listed; `...by` names the member that holds the name of the actual record type (the discriminator).
 */
export type Description = { readonly [member: string]: Kind }

/** Records by name. A list instead of a description is an enumeration, which members can refer to by its name. */
export type RecordTable = { readonly [name: string]: Description | Values }

type JsonObject = { [key: string]: unknown }
type Convert = (value: unknown) => unknown
type Direction = 'read' | 'write'
type Member = { name: string; key: string; isRequired: boolean } & { [direction in Direction]: Convert }
type RecordPlan = { members: Member[]; parent?: string; keepsRest: boolean; discriminator?: string; variants: Values }

const identity: Convert = (value) => value

function listOf(type: string, value: unknown) {
  if (Array.isArray(value)) return value
  throw new TypeError(`expected ${type}, not ${value}`)
}

const readDate: Convert = (text) => new Date(text as string)
const writeDateTime = (date: unknown) => (date as Date).toISOString()

/** Simple types whose JSON form differs from their value in code. Optional members of these types are not written if they are null. */
const convertedTypes: { [kind: string]: { [direction in Direction]: Convert } } = {
  datetime: { read: readDate, write: writeDateTime },
  date: { read: readDate, write: (date) => writeDateTime(date).slice(0, 10) },
  set: { read: (list) => new Set(listOf('a list', list)), write: (set) => Array.from(set as Set<unknown>) },
}

// `fromEntries` treats the key "__proto__" like any other; an assignment would change the prototype
export function mapValues<Value, Result>(map: { [key: string]: Value }, change: (value: Value) => Result): { [key: string]: Result } {
  return Object.fromEntries(Object.entries(map).map(([key, value]) => [key, change(value)]))
}

const merged = (below: JsonObject, above: JsonObject): JsonObject => Object.fromEntries(Object.entries(below).concat(Object.entries(above)))

const isMissing = (value: unknown) => value === null || value === undefined

export const exists = (json: object, key: string) => !isMissing((json as JsonObject)[key])

function objectOf(value: unknown): JsonObject {
  return value && typeof value === 'object' && !Array.isArray(value) ? (value as JsonObject) : {}
}

/** Creates the converters for the records of one client. A description is parsed when its record is first used. */
export function recordsOf(table: RecordTable) {
  const plans = new Map<string, RecordPlan>()

  /** `type` is the type of a member, of a result or of a body, such as `Image`, `Image[]`, `Image{}` or `date`. */
  function converterOf(direction: Direction, type: string): Convert {
    const itemType = type.replace(/\[]|{}/, '')
    const convertOne: Convert =
      itemType in table ? (value) => convert(direction, itemType, value) : (convertedTypes[itemType]?.[direction] ?? identity)
    if (type.endsWith('[]')) return (value) => listOf(type, value).map(convertOne)
    if (type.endsWith('{}')) return (value) => mapValues(value as JsonObject, convertOne)
    return convertOne
  }

  function memberOf(name: string, kind: Kind): Member {
    const kindText = typeof kind === 'string' ? kind : kind.includes('!' as never) ? 'text!' : 'text'
    const [, type = '', required, key = name] = /^([^!=]+)(!)?(?:=(.+))?$/.exec(kindText) ?? []
    const isRequired = Boolean(required)
    const isListOrMap = /\W/.test(type)
    const keepsNull = isRequired || !(type in convertedTypes || isListOrMap)
    const read = converterOf('read', type)
    const write = converterOf('write', type)
    const isList = type === 'set' || type.endsWith('[]')
    // treat a malformed optional `Image[]` or `set` as missing: one bad member must not fail the whole response
    const isAbsent = (value: unknown) => isMissing(value) || (isList && !Array.isArray(value))
    return {
      name,
      key,
      isRequired,
      read: (value) => (isAbsent(value) && !isRequired ? undefined : read(value)),
      write: (value) => (isMissing(value) && !keepsNull ? undefined : write(value)),
    }
  }

  function planOf(name: string): RecordPlan {
    const known = plans.get(name)
    if (known) return known
    const { '...': parent, '...rest': rest, '...by': by, ...members } = table[name] as Description
    const plan: RecordPlan = {
      members: Object.entries(members).map(([member, kind]) => memberOf(member, kind)),
      parent: parent as string | undefined,
      keepsRest: Boolean(rest),
      discriminator: by as string | undefined,
      variants: by ? valuesOf(members[by as string] as Values) : [],
    }
    plans.set(name, plan)
    return plan
  }

  function convert(direction: Direction, name: string, value: unknown, ignoreDiscriminator = false): unknown {
    if (isMissing(value) || Array.isArray(table[name])) return value
    const plan = planOf(name)
    const source = objectOf(value)

    if (plan.discriminator && !ignoreDiscriminator) {
      const variant = source[plan.discriminator] as string
      if (plan.variants.includes(variant)) return convert(direction, variant, source)
      if (direction === 'write') throw new Error(`No variant of ${name} exists with '${plan.discriminator}=${variant}'`)
    }

    const inherited = plan.parent ? (convert(direction, plan.parent, source, true) as JsonObject) : {}
    const result = plan.keepsRest ? merged(inherited, source) : inherited
    for (const member of plan.members) {
      const [from, to] = direction === 'read' ? [member.key, member.name] : [member.name, member.key]
      const field = member[direction](source[from])
      if (field !== undefined) result[to] = field
      // `...rest` may have copied the unconverted value
      else delete result[to]
    }
    return result
  }

  return {
    convert,
    converterOf,
    isInstance(name: string, value: unknown) {
      const description = table[name]
      if (Array.isArray(description)) return description.includes(value)
      return planOf(name).members.every((member) => !member.isRequired || objectOf(value)[member.name] !== undefined)
    },
  }
}
