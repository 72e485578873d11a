import { CommerceServiceApi } from './commerce'
import { operations as commerceOperations } from './commerce/operations'
import { records as commerceRecords } from './commerce/records'
import { ContentServiceApi } from './content'
import { operations as contentOperations } from './content/operations'
import { records as contentRecords } from './content/records'
import { UserCouponApi } from './coupon'
import { operations as couponOperations } from './coupon/operations'
import { records as couponRecords } from './coupon/records'
import { EntitlementServiceV3Api } from './entitlement'
import { operations as entitlementOperations } from './entitlement/operations'
import { records as entitlementRecords } from './entitlement/records'
import { UserMessageServiceApi } from './message'
import { operations as messageOperations } from './message/operations'
import { records as messageRecords } from './message/records'
import type { Configuration } from './runtime/configuration'
import type { OperationTable } from './runtime/operations'
import type { Description, RecordTable } from './runtime/records'
import { TagServiceApi } from './tag'
import { operations as tagOperations } from './tag/operations'
import { records as tagRecords } from './tag/records'

type Call = (...given: unknown[]) => Promise<unknown>
type Client = { [name: string]: ((value: unknown) => unknown) & (new (configuration: Configuration) => { [operation: string]: Call }) }
type Row = [name: string, client: object, records: RecordTable, operations: OperationTable, counts: [number, number, number, number]]

/** `counts` are the numbers of API classes, operations, records and enumerations. */
const clients: Row[] = [
  ['content', ContentServiceApi, contentRecords, contentOperations, [34, 227, 233, 73]],
  ['commerce', CommerceServiceApi, commerceRecords, commerceOperations, [21, 148, 181, 86]],
  ['entitlement', EntitlementServiceV3Api, entitlementRecords, entitlementOperations, [2, 12, 29, 9]],
  ['tag', TagServiceApi, tagRecords, tagOperations, [5, 55, 27, 1]],
  ['coupon', UserCouponApi, couponRecords, couponOperations, [1, 2, 5, 3]],
  ['message', UserMessageServiceApi, messageRecords, messageOperations, [2, 9, 7, 2]],
]

const samples: { [kind: string]: unknown } = {
  text: 'a',
  texts: ['a', 'b'],
  number: 0,
  numbers: [1, 2],
  flag: false,
  id: 7,
  stamp: '2026-07-04T15:00:00Z',
  json: { a: [null] },
  date: '2026-07-04',
  datetime: '2026-07-04T15:00:00.000Z',
  set: ['b', 'a'],
}

/** JSON with a value for every member. From the third level of nesting on, only required members and enumerations are filled. */
function sampleOf(records: RecordTable, type: string, depth = 0): unknown {
  const [, name = '', suffix] = /^(\w+)(\[]|{})?$/.exec(type) ?? []
  if (suffix === '[]') return [sampleOf(records, name, depth)]
  if (suffix === '{}') return { a: sampleOf(records, name, depth) }
  if (name in samples) return samples[name]

  const description = records[name]
  if (!description) throw new Error(`no such record or kind: ${type}`)
  if (Array.isArray(description)) return description[0]

  const { '...': parent, '...rest': _rest, '...by': _by, ...members } = description as Description
  const json = (parent ? sampleOf(records, parent as string, depth) : {}) as { [key: string]: unknown }
  for (const [member, kind] of Object.entries(members)) {
    if (typeof kind !== 'string') json[member] = kind.flat()[0]
    else {
      const [, memberType = '', required, key = member] = /^([^!=]+)(!)?(?:=(.+))?$/.exec(kind) ?? []
      if (depth < 2 || required) json[key] = sampleOf(records, memberType, depth + 1)
    }
  }
  return json
}

describe.each(clients)('the %s client', (_, namespace, records, operations, [apiCount, operationCount, recordCount, enumerationCount]) => {
  const client = namespace as Client
  const rows = Object.entries(operations).flatMap(([api, methods]) =>
    Object.entries(methods).map(([operation, row]) => ({ api, operation, row })),
  )

  function bodyOf(type: string) {
    const json = sampleOf(records, type)
    const read = client[`${type.replace('[]', '')}FromJSON`] ?? ((value: unknown) => value)
    return Array.isArray(json) ? json.map((item) => read(item)) : read(json)
  }

  /** Calls an operation and returns the request that it sent. The response is a complete sample of the operation's result type. */
  async function send(api: string, operation: string, result: string, given: object) {
    const sent: { url: string; init: RequestInit }[] = []
    const reply = result === 'nothing' ? '' : JSON.stringify(sampleOf(records, result === 'text' ? 'json' : result))
    const fetchApi = async (url: string, init: RequestInit) => {
      sent.push({ url, init })
      return new Response(reply, { headers: { 'Content-Type': 'application/json' } })
    }
    const value = await new client[api]!(new client.Configuration!({ fetchApi } as never) as never)[operation]!(given)
    expect([operation, value === undefined]).toEqual([operation, result === 'nothing'])
    return sent[0]!
  }

  test('exports the expected number of APIs, operations, records and enumerations', () => {
    const names = Object.keys(client)
    const recordEnumerationCount = Object.values(records).filter(Array.isArray).length
    expect([Object.keys(operations).length, rows.length, Object.keys(records).length - recordEnumerationCount]).toEqual([
      apiCount,
      operationCount,
      recordCount,
    ])
    expect(names.filter((name) => /^[A-Z].*Enum$/.test(name))).toHaveLength(enumerationCount)
    // all clients have 16 names in common, and five functions for each row of their table of records
    expect(names).toHaveLength(16 + apiCount + 5 * (recordCount + recordEnumerationCount) + enumerationCount)
  })

  test('writes each record as the JSON that it was read from', () => {
    for (const name of Object.keys(records)) {
      const json = sampleOf(records, name)
      const record = client[`${name}FromJSON`]!(json)
      expect([name, JSON.stringify(client[`${name}ToJSON`]!(record))]).toEqual([name, JSON.stringify(json)])
      expect([name, client[`instanceOf${name}`]!(record)]).toEqual([name, true])
    }
  })

  test('sends every parameter of every operation, and requires the required ones', async () => {
    for (const { api, operation, row } of rows) {
      const [route, words, result] = row
      const parameters = words.split(' ').flatMap((word) => {
        const [, mark, name, optional, type] = /^([-+]?)(\w+)(\?)?[^:]*(?::([^;]+).*)?$/.exec(word) ?? []
        if (!name) return []
        const value = type === 'file' ? new Blob(['a']) : type ? bodyOf(type) : `.${name}.`
        return [{ name, value, type, isRequired: !optional, times: mark === '-' ? 0 : mark === '+' ? 2 : 1 }]
      })
      const valuesOf = (chosen: typeof parameters) => Object.fromEntries(chosen.map(({ name, value }) => [name, value]))
      const required = parameters.filter(({ isRequired }) => isRequired)

      for (const sentParameters of [parameters, required]) {
        const { url, init } = await send(api, operation, result, valuesOf(sentParameters))
        const urlAndHeaders = `${url} ${JSON.stringify(init.headers)}`
        const timesSent = parameters.filter(({ type }) => !type).map(({ name }) => [name, urlAndHeaders.split(`.${name}.`).length - 1])
        const expectedTimesSent = parameters
          .filter(({ type }) => !type)
          .map((parameter) => [parameter.name, sentParameters.includes(parameter) ? parameter.times : 0])
        expect([operation, init.method, timesSent]).toEqual([operation, route.split(' ')[0], expectedTimesSent])
        expect(url).not.toMatch(/[{}]/)

        const body = sentParameters.find(({ type }) => type)
        if (body?.type === 'file') expect(init.body).toBeInstanceOf(FormData)
        else expect([operation, init.body]).toEqual([operation, body && JSON.stringify(sampleOf(records, body.type!))])
      }

      for (const missing of required) {
        const rest = parameters.filter((parameter) => parameter !== missing)
        await expect(send(api, operation, result, valuesOf(rest))).rejects.toMatchObject({ name: 'RequiredError', field: missing.name })
      }
    }
  })
})
