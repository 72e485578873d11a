import { type Decoder, listOf, mapOf, orEmpty, recordOf, required, tableOf, text, textOrNumber } from './decoders'

type Ride = { id: string; title?: string; tags?: string[]; more?: { gate?: string } }

const ride = recordOf<Ride>({ id: required(text), tags: listOf(text), more: recordOf({}, 'gate') }, 'title')
const whole = { id: 'wheel', title: 'Wheel', tags: ['high'], more: { gate: 'A' }, unnamed: null }

test.each<[string, Decoder<unknown>, unknown, unknown]>([
  [
    'a member of another kind is missing',
    ride,
    { ...whole, title: 5, tags: ['high', null], more: [] },
    { id: 'wheel', tags: ['high'], unnamed: null },
  ],
  ['null is no value', ride, { id: 'wheel', title: null, more: { gate: null } }, { id: 'wheel', more: {} }],
  ['without what it needs it is none', ride, { title: 'Wheel' }, undefined],
  ['a list is no record', ride, [whole], undefined],
  ['a record is no list', listOf(ride), whole, undefined],
  ['a list has its records alone', listOf(ride), [null, whole, 'wheel', {}], [whole]],
  ['a list may have to be there', orEmpty(listOf(text)), undefined, []],
  ['a table as well', mapOf(textOrNumber), { one: 1, two: '2', none: {} }, { one: 1, two: '2' }],
  [
    'ids are those of records',
    tableOf(ride),
    { ids: ['gone', 'wheel'], entities: { wheel: whole, gone: null } },
    { ids: ['wheel'], entities: { wheel: whole } },
  ],
  ['ids can be made up for', tableOf(ride), { entities: { wheel: whole } }, { ids: ['wheel'], entities: { wheel: whole } }],
])('%s', (_, kind, value, read) => {
  expect(kind(value)).toEqual(read)
})

test('what is whole stays the same object, which need not be stored again', () => {
  const table = { ids: ['wheel'], entities: { wheel: whole } }
  expect(tableOf(ride)(table)).toBe(table)
})
