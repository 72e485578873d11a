import type { PoiGroup } from '../order/groupPois'
import type { TipboardPoi } from '../records/TipboardPoi'

export type ListRow = { key: string; kind: 'header'; group: PoiGroup } | { key: string; kind: 'places'; pois: [TipboardPoi, TipboardPoi?] }

/** One place per row, or two in a wide window. */
export function listRows(groups: PoiGroup[], hasHeaders: boolean, columns: 1 | 2): ListRow[] {
  const rows: ListRow[] = []
  for (const group of groups) {
    if (hasHeaders && group.label) rows.push({ key: group.id, kind: 'header', group })
    for (let first = 0; first < group.pois.length; first += columns) {
      const [left, right] = group.pois.slice(first, first + columns)
      if (left) rows.push({ key: `${group.id}/${left.id}`, kind: 'places', pois: [left, right] })
    }
  }
  return rows
}
