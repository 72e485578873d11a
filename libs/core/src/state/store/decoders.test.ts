import { type Decoder, entityStateOf, listOf, mapOf, orEmpty, recordOf, required, text, textOrNumber } from './decoders'

type Ride = { id: string; title?: string; tags?: string[]; more?: { gate?: string } }

const ride = recordOf<Ride>({ id: required(text), tags: listOf(text), more: recordOf({}, 'gate') }, 'title')
const whole = { id: 'wheel', title: 'Wheel', tags: ['high'], more: { gate: 'A' }, unnamed: null }

test.each<[string, Decoder<unknown>, unknown, unknown]>([
  [
    'drops members of the wrong type',
    ride,
    { ...whole, title: 5, tags: ['high', null], more: [] },
    { id: 'wheel', tags: ['high'], unnamed: null },
  ],
  ['drops null members', ride, { id: 'wheel', title: null, more: { gate: null } }, { id: 'wheel', more: {} }],
  ['rejects a record without a required member', ride, { title: 'Wheel' }, undefined],
  ['rejects a list in place of a record', ride, [whole], undefined],
  ['rejects a record in place of a list', listOf(ride), whole, undefined],
  ['drops invalid items of a list', listOf(ride), [null, whole, 'wheel', {}], [whole]],
  ['replaces a missing list with an empty one', orEmpty(listOf(text)), undefined, []],
  ['drops invalid values of a map', mapOf(textOrNumber), { one: 1, two: '2', none: {} }, { one: 1, two: '2' }],
  [
    'drops ids without a valid entity',
    entityStateOf(ride),
    { ids: ['gone', 'wheel'], entities: { wheel: whole, gone: null } },
    { ids: ['wheel'], entities: { wheel: whole } },
  ],
  ['restores missing ids', entityStateOf(ride), { entities: { wheel: whole } }, { ids: ['wheel'], entities: { wheel: whole } }],
])('%s', (_, decode, value, expected) => {
  expect(decode(value)).toEqual(expected)
})

test('returns a valid value as the same object, so that it is not stored again', () => {
  const table = { ids: ['wheel'], entities: { wheel: whole } }
  expect(entityStateOf(ride)(table)).toBe(table)
})
