import { attributeValueLabel } from '@events/attributeValueLabel'
import { isLevelOneCategory } from '../categories/isLevelOneCategory'
import type { TipboardPoi } from '../records/TipboardPoi'
import type { PoiStatus } from '../status/resolvePoiStatus'

/** A group with an empty label has no header. */
export type PoiGroup = { id: string; label: string; pois: TipboardPoi[]; openCount: number; totalCount: number }

type Key = { id: string; label: string }

const named = (text?: string): Key | null => (text ? { id: text, label: text } : null)
const emptyGroup = (key: Key): PoiGroup => ({ ...key, pois: [], openCount: 0, totalCount: 0 })

function groupKeyForPoi({ displayCategories = [], attributes = [], mountainArea }: TipboardPoi, path: string): Key | null {
  if (path === 'displayCategories.label') {
    const { id, label } = displayCategories.find(isLevelOneCategory) ?? displayCategories[0] ?? {}
    return label ? { id: id || label, label } : null
  }
  if (path === 'mountainArea') return named(mountainArea)
  if (!path.startsWith('attributes.')) return null
  const attribute = attributes.find(({ label }) => label === path.slice('attributes.'.length))
  return named(attribute && attributeValueLabel(attribute))
}

/**
 * Groups places by the value at `path`, for which `groupBy` in `TipboardConfig` has examples. The groups are sorted by label, and places
 * without a value come last. Without a path, all places are one group.
 */
export function groupPois(pois: TipboardPoi[], path: string | null, resolveStatus: (poi: TipboardPoi) => PoiStatus | null): PoiGroup[] {
  const groups = new Map<string, PoiGroup>()
  const others = emptyGroup({ id: '__ungrouped', label: 'Other' })
  for (const poi of pois) {
    const key = path === null ? null : groupKeyForPoi(poi, path)
    const group = key ? (groups.get(key.id) ?? emptyGroup(key)) : others
    if (key) groups.set(key.id, group)
    group.pois.push(poi)
    group.totalCount++
    if (resolveStatus(poi)?.status === 'OPEN') group.openCount++
  }
  if (!groups.size) others.label = ''
  const sorted = [...groups.values()].sort((a, b) => a.label.localeCompare(b.label))
  return others.totalCount || path === null ? [...sorted, others] : sorted
}
