import type { WalletRecord } from '../walletRecord'
import { sortByOrderDate, sortByValidFrom } from './sortRecords'
import { buildEntitlementSections, buildLanes, buildListCards, buildWalletGroups, type Grouping, type WalletBlock } from './walletLayouts'

const record = (id: string, fields: object = {}): WalletRecord => ({ id, entitlementType: 'Entitlement', ...fields })
const oneshot = (number: number) => record(`tandri-oneshot-${number}`)

const lanesOf = (blocks: WalletBlock[]) => buildLanes(blocks.flatMap(({ cards }) => cards))

test('single rides share a card in the list, and activated passes share one in the sections', () => {
  const mixed = [record('a'), oneshot(1), record('tandri-active-session'), record('b'), oneshot(2), record('c'), oneshot(3)]
  const oneshots = [1, 2, 3].map((number) => `tandri-oneshot-${number}`)
  expect(buildLanes(buildListCards(mixed))).toEqual([['a'], oneshots, ['tandri-active-session'], ['b'], ['c']])

  const sections = buildEntitlementSections(mixed, new Set(['b']))
  expect(sections.map(({ key, count }) => `${key} ${count}`)).toEqual(['available 2', 'activeBundle 2', 'oneShot 3'])
  expect(lanesOf(sections)).toEqual([['a'], ['c'], ['tandri-active-session', 'b'], ...oneshots.map((id) => [id])])
})

const on = (day: string) => ({ validity: { dateSpan: { start: day, end: day } } })
const tickets = [
  record('1', { productId: 'day', ...on('2026-07-04'), displayClassId: 'd', displayClass: { name: 'Day' }, orderId: 'A' }),
  record('2', { productId: 'pass', displayClass: { name: 'Passes' }, orderId: 'B' }),
  record('3', { productId: 'day', ...on('2026-07-05'), displayClassId: 'd', displayClass: { name: 'Days' }, orderId: 'A' }),
  oneshot(1),
  record('4', { productId: 'day', ...on('2026-07-04'), displayClassId: 'd', orderId: 'B' }),
  record('5', { displayName: 'Towel', orderId: '' }),
]

test.each<[Grouping, string[], string[][]]>([
  ['type', ['Day 3', 'Passes 1', 'FastTrackOneShot 1', 'Towel 1'], [['1', '4'], ['3'], ['2'], ['tandri-oneshot-1'], ['5']]],
  ['order', ['Order #A 2', 'Order #B 2', 'FastTrackOneShot 1', 'Other 1'], [['1'], ['3'], ['2'], ['4'], ['tandri-oneshot-1'], ['5']]],
])('groups by %s into %j, with equal passes in one stack', (grouping, names, lanes) => {
  const groups = buildWalletGroups(tickets, grouping)
  expect(groups.map(({ label, labelTextId, count }) => `${labelTextId ?? label} ${count}`)).toEqual(names)
  expect(lanesOf(groups)).toEqual(lanes)
})

test('records without a date count as the oldest purchases and as the last to become valid, and keep their order', () => {
  const bought = (id: string, orderDateTime?: string) => record(id, { orderDateTime, validity: { dateSpan: { start: orderDateTime } } })
  const records = [bought('x'), bought('2025', '2025-01-01'), bought('y', 'soon'), bought('2026', '2026-01-01')]
  const ids = (sorted: WalletRecord[]) => sorted.map(({ id }) => id).join(' ')
  expect(ids(sortByOrderDate(records, 'newest'))).toBe('2026 2025 x y')
  expect(ids(sortByOrderDate(records, 'oldest'))).toBe('x y 2025 2026')
  expect(ids(sortByValidFrom(records))).toBe('2025 2026 x y')
})
