import { isTandriOneshotRow, isTandriSessionRow } from '../tandriRows'
import type { WalletRecord } from '../walletRecord'

export const ONESHOT_ROW_KEY = 'tandri-oneshots'

export type WalletListRow =
  { kind: 'single'; key: string; entitlement: WalletRecord } | { kind: 'oneshots'; key: string; items: WalletRecord[] }

/** One row for each record. All one-shot reservations share one, where the first of them is. */
export function buildListRows(records: WalletRecord[]): WalletListRow[] {
  const items = records.filter(isTandriOneshotRow)
  return records.flatMap((entitlement): WalletListRow[] => {
    if (!isTandriOneshotRow(entitlement)) return [{ kind: 'single', key: entitlement.id, entitlement }]
    return entitlement === items[0] ? [{ kind: 'oneshots', key: ONESHOT_ROW_KEY, items }] : []
  })
}

/** Records that look the same and lie on each other, the first on top. */
export type WalletStack = { key: string; representative: WalletRecord; count: number; items: WalletRecord[] }
/** The label is a text of the brand where there is an id for it. */
export type WalletGroup = { key: string; label: string; labelTextId?: string; count: number; stacks: WalletStack[] }
export type Grouping = 'type' | 'order'

function groupOf(record: WalletRecord, grouping: Grouping): Pick<WalletGroup, 'key' | 'label' | 'labelTextId'> {
  const { displayClassId, displayClass, displayName, orderId } = record
  if (isTandriOneshotRow(record)) return { key: 'tandri-oneshot', label: '', labelTextId: 'FastTrackOneShot' }
  if (isTandriSessionRow(record)) return { key: 'tandri-bundle', label: '', labelTextId: 'FastTrackBundle' }
  if (grouping === 'order') return orderId ? { key: orderId, label: `Order #${orderId}` } : { key: 'no-order', label: 'Other' }
  const key = displayClassId ?? displayClass?.id ?? displayClass?.name ?? 'other'
  return { key: String(key), label: displayClass?.name ?? displayName ?? 'Other' }
}

/** In the order in which their keys are met. */
function gather<Item>(items: Item[], keyOf: (item: Item) => string): Map<string, Item[]> {
  const gathered = new Map<string, Item[]>()
  for (const item of items) {
    const key = keyOf(item)
    const met = gathered.get(key)
    if (met) met.push(item)
    else gathered.set(key, [item])
  }
  return gathered
}

const stackKeyOf = ({ productId = '', validity }: WalletRecord) =>
  [productId, validity?.dateSpan?.start, validity?.dateSpan?.end].map((part) => part ?? '').join('|')

const stacksOf = (records: WalletRecord[]): WalletStack[] =>
  [...gather(records, stackKeyOf)].map(([key, items]) => ({ key, representative: items[0]!, count: items.length, items }))

export const buildWalletGroups = (records: WalletRecord[], grouping: Grouping): WalletGroup[] =>
  [...gather(records, (record) => groupOf(record, grouping).key).values()].map((items) => ({
    ...groupOf(items[0]!, grouping),
    count: items.length,
    stacks: stacksOf(items),
  }))

export type WalletSection = { key: 'available' | 'activeBundle' | 'oneShot'; labelTextId: string; count: number; items: WalletRecord[] }

const sections = [
  ['available', 'WalletSectionAvailable'],
  ['activeBundle', 'WalletSectionActiveBundle'],
  ['oneShot', 'WalletSectionOneShot'],
] as const

/** How a park with a virtual queue shows what a guest may do there. Empty sections are left out. */
export function buildEntitlementSections(records: WalletRecord[], activatedIds: Set<string>): WalletSection[] {
  const members = gather(records, (record) => {
    if (isTandriOneshotRow(record)) return 'oneShot'
    return isTandriSessionRow(record) || activatedIds.has(record.id) ? 'activeBundle' : 'available'
  })
  return sections.flatMap(([key, labelTextId]) => {
    const items = members.get(key)
    return items ? [{ key, labelTextId, count: items.length, items }] : []
  })
}

/** The ids of the records behind each card of the wallet, in the order of the cards: one card too many, and another ticket opens. */
export type WalletLanes = string[][]

const idsOf = (records: WalletRecord[]) => records.map(({ id }) => id)

export const buildListLanes = (records: WalletRecord[]): WalletLanes =>
  buildListRows(records).map((row) => (row.kind === 'single' ? [row.entitlement.id] : idsOf(row.items)))

export const buildGroupedLanes = (groups: WalletGroup[]): WalletLanes =>
  groups.flatMap(({ stacks }) => stacks.map(({ items }) => idsOf(items)))

export const buildSectionLanes = (all: WalletSection[]): WalletLanes =>
  all.flatMap(({ key, items }) => (key === 'activeBundle' ? [idsOf(items)] : idsOf(items).map((id) => [id])))

export function locateInLanes(lanes: WalletLanes, id: string) {
  const lane = lanes.findIndex((ids) => ids.includes(id))
  return lane < 0 ? { lane: 0, index: 0 } : { lane, index: lanes[lane]!.indexOf(id) }
}
