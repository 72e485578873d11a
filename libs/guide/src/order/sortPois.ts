import type { TipboardPoi } from '../records/TipboardPoi'
import type { PoiEventsForPoi } from '../shows/getEventsForPoi'
import type { PoiStatus } from '../status/resolvePoiStatus'
import { poiTandriScore } from './tandri'

const keys = ['default', 'name', 'nextEvent', 'waitTime', 'distance', 'fastTrack'] as const

/** "default" keeps the order of the given places. */
export type PoiSortKey = (typeof keys)[number]

export type SortContext = {
  resolveStatus: (poi: TipboardPoi) => PoiStatus | null
  /** today's events at the place, the next one to start first */
  getEvents: (poi: TipboardPoi) => PoiEventsForPoi[]
  /** in metres; missing if the location of the guest is unknown */
  getDistance?: (poi: TipboardPoi) => number | null
}

export function resolveInitialSortKey(initialSortOrder: string | undefined, hasUserLocation: boolean): PoiSortKey {
  const key = keys.find((name) => name === initialSortOrder) ?? 'default'
  return key === 'distance' && !hasUserLocation ? 'default' : key
}

const nameOf = ({ title, name }: TipboardPoi) => title || name || ''

/** Calls `numberOf` once per place, not in every comparison. Places without a number come last, equal ones keep their order. */
function sortBy(pois: TipboardPoi[], numberOf: (poi: TipboardPoi) => number | null | undefined): TipboardPoi[] {
  const ranked = pois.map((poi) => ({ poi, number: numberOf(poi) ?? Number.MAX_VALUE }))
  return ranked.sort((a, b) => a.number - b.number).map(({ poi }) => poi)
}

export function sortPois(pois: TipboardPoi[], key: PoiSortKey, { resolveStatus, getEvents, getDistance }: SortContext): TipboardPoi[] {
  if (key === 'default') return pois
  if (key === 'name') {
    const { compare } = new Intl.Collator()
    return [...pois].sort((a, b) => compare(nameOf(a), nameOf(b)))
  }
  if (key === 'waitTime') return sortBy(pois, (poi) => resolveStatus(poi)?.waitMinutes)
  if (key === 'fastTrack') return sortBy(pois, (poi) => -poiTandriScore(poi))
  if (key === 'distance') return getDistance ? sortBy(pois, getDistance) : [...pois]
  return sortBy(pois, (poi) => {
    const next = getEvents(poi)[0]?.nextSchedule
    return next && Date.parse(next.start)
  })
}
