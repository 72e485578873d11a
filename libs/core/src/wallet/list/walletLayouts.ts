import { isTandriOneshotRow, isTandriSessionRow } from '../tandriRows'
import type { WalletRecord } from '../walletRecord'

/** A card for one record, or for a stack of records with the first on top. */
export type WalletCard = { key: string; kind: 'ticket' | 'oneshot' | 'session'; items: WalletRecord[] }

/** A group of cards. With a label, it has a header and can be collapsed; the plain list has none. `labelTextId` takes precedence over `label`. */
export type WalletBlock = { key: string; label?: string; labelTextId?: string; count: number; cards: WalletCard[] }

export const ONESHOT_ROW_KEY = 'tandri-oneshots'

function cardKindOf(record: WalletRecord): WalletCard['kind'] {
  if (isTandriOneshotRow(record)) return 'oneshot'
  return isTandriSessionRow(record) ? 'session' : 'ticket'
}

const cardOf = (record: WalletRecord): WalletCard => ({ key: record.id, kind: cardKindOf(record), items: [record] })

/** One card per record. Single rides of the virtual queue ("one-shots") share one card, at the position of the first. */
export function buildListCards(records: WalletRecord[]): WalletCard[] {
  const items = records.filter(isTandriOneshotRow)
  return records.flatMap((record): WalletCard[] => {
    if (!isTandriOneshotRow(record)) return [cardOf(record)]
    return record === items[0] ? [{ key: ONESHOT_ROW_KEY, kind: 'oneshot', items }] : []
  })
}

export type Grouping = 'type' | 'order'

function groupOf(record: WalletRecord, grouping: Grouping): Pick<WalletBlock, 'key' | 'label' | 'labelTextId'> {
  const { displayClassId, displayClass, displayName, orderId } = record
  if (isTandriOneshotRow(record)) return { key: 'tandri-oneshot', labelTextId: 'FastTrackOneShot' }
  if (isTandriSessionRow(record)) return { key: 'tandri-bundle', labelTextId: 'FastTrackBundle' }
  if (grouping === 'order') return orderId ? { key: orderId, label: `Order #${orderId}` } : { key: 'no-order', label: 'Other' }
  const key = displayClassId ?? displayClass?.id ?? displayClass?.name ?? 'other'
  return { key: String(key), label: displayClass?.name ?? displayName ?? 'Other' }
}

/** Groups records by key, in the order in which the keys first occur. */
function groupByKey(records: WalletRecord[], keyOf: (record: WalletRecord) => string): Map<string, WalletRecord[]> {
  const groups = new Map<string, WalletRecord[]>()
  for (const record of records) {
    const key = keyOf(record)
    const group = groups.get(key)
    if (group) group.push(record)
    else groups.set(key, [record])
  }
  return groups
}

const stackKeyOf = ({ productId, validity }: WalletRecord) =>
  [productId, validity?.dateSpan?.start, validity?.dateSpan?.end].map((part) => part ?? '').join('|')

/** One card for all records with the same product and dates. */
const stacksOf = (records: WalletRecord[]): WalletCard[] =>
  [...groupByKey(records, stackKeyOf)].map(([key, items]): WalletCard => ({ key, kind: cardKindOf(items[0]!), items }))

export const buildWalletGroups = (records: WalletRecord[], grouping: Grouping): WalletBlock[] =>
  [...groupByKey(records, (record) => groupOf(record, grouping).key).values()].map((items) => ({
    ...groupOf(items[0]!, grouping),
    count: items.length,
    cards: stacksOf(items),
  }))

const sections = { available: 'WalletSectionAvailable', activeBundle: 'WalletSectionActiveBundle', oneShot: 'WalletSectionOneShot' }

/** Sections for a park with a virtual queue. Activated passes and the session share one card. Empty sections are omitted. */
export function buildEntitlementSections(records: WalletRecord[], activatedIds: Set<string>): WalletBlock[] {
  const members = groupByKey(records, (record) => {
    if (isTandriOneshotRow(record)) return 'oneShot'
    return isTandriSessionRow(record) || activatedIds.has(record.id) ? 'activeBundle' : 'available'
  })
  return Object.entries(sections).flatMap(([key, labelTextId]) => {
    const items = members.get(key)
    if (!items) return []
    const cards: WalletCard[] = key === 'activeBundle' ? [{ key, kind: 'session', items }] : items.map(cardOf)
    return [{ key, labelTextId, count: items.length, cards }]
  })
}

/** For the details screen: the record ids of each card. The guest swipes horizontally within a card, and vertically to the next one. */
export type WalletLanes = string[][]

/** Pass all cards, including those of collapsed groups: a lane has the same index as its card. */
export const buildLanes = (cards: WalletCard[]): WalletLanes => cards.map(({ items }) => items.map(({ id }) => id))
