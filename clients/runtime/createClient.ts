/*
 * Turns tables into one flat object that holds the runtime's members, API classes, converters and
 * enumerations by name. Converters are plain functions set at once, while classes and enumerations
 * sit behind getters. Operations and converters work through the same `records` object.
 */
import { enumerationName, enumerationOf, valuesOf } from './enumerations'
import { type OperationTable, operationOf } from './operations'
import { type Description, type RecordTable, recordsOf } from './records'
import { runtimeOf } from './runtime'

interface Tables {
  records: RecordTable
  operations: OperationTable
}

/**
 * Creates a client from its tables. Classes and enumerations are created on first use, and rows of the tables are parsed then: the largest
 * client has more than a thousand names, and an app uses only a few.
 */
export function createClient<Client>(basePath: string, { records: table, operations }: Tables) {
  const runtime = runtimeOf(basePath)
  const records = recordsOf(table)
  const names: { [name: string]: unknown } = { ...runtime }

  function addLazily(name: string, create: () => unknown) {
    let value: unknown
    // `??=` keeps the first result, so each read gives the same class and `instanceof` holds. The
    // getters are enumerable: spreading the client runs them all and undoes the laziness.
    Object.defineProperty(names, name, { enumerable: true, get: () => (value ??= create()) })
  }

  function apiOf(rows: OperationTable[string]) {
    // Each API gets its own subclass, so its operations do not land on the shared `BaseAPI`
    // prototype.
    class Api extends runtime.BaseAPI {}
    for (const [name, row] of Object.entries(rows)) {
      const { plain, raw } = operationOf(name, row, records)
      Object.assign(Api.prototype, { [name]: plain, [`${name}Raw`]: raw })
    }
    return Api
  }

  for (const [api, rows] of Object.entries(operations)) {
    addLazily(api, () => apiOf(rows))
    for (const [operation, [, parameters]] of Object.entries(rows)) {
      if (!parameters.includes('(')) continue
      // `entitlementType?(Entitlement|Ticket)` in `getEntitlementsV3` gives
      // `GetEntitlementsV3EntitlementTypeEnum` with those two values.
      for (const [, parameter = '', values = ''] of parameters.matchAll(/(\w+)\??\(([^)]*)\)/g)) {
        addLazily(enumerationName(operation, parameter), () => enumerationOf(values.split('|')))
      }
    }
  }

  function addEnumerationsOf(record: string, description: Description) {
    for (const member in description) {
      const kind = description[member]!
      // A string names a kind, anything else lists values: `status` of `CouponDTO` gives
      // `CouponDTOStatusEnum` with `Inactive`, `Active` and `Archived`.
      if (typeof kind !== 'string') addLazily(enumerationName(record, member), () => enumerationOf(valuesOf(kind)))
    }
  }

  for (const record in table) {
    names[`${record}FromJSON`] = (json: unknown) => records.convert('read', record, json)
    names[`${record}FromJSONTyped`] = (json: unknown, ignoreDiscriminator?: boolean) =>
      records.convert('read', record, json, ignoreDiscriminator)
    names[`${record}ToJSON`] = (value: unknown) => records.convert('write', record, value)
    names[`${record}ToJSONTyped`] = (value: unknown, ignoreDiscriminator?: boolean) =>
      records.convert('write', record, value, ignoreDiscriminator)
    names[`instanceOf${record}`] = (value: unknown) => records.isInstance(record, value)

    const description = table[record]!
    // A table entry that is itself an array is an enumeration under its own name, without the
    // `Enum` suffix.
    if (Array.isArray(description)) addLazily(record, () => enumerationOf(description))
    else addEnumerationsOf(record, description as Description)
  }

  // The cast is unchecked: a name that `Client` declares but the loops above do not add is
  // undefined at run time.
  return names as Client
}
