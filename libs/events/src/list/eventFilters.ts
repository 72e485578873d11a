import type { EventCategory, EventWithSchedules } from '../EventWithSchedules'
import { eventOccursOnDate } from '../times/eventDays'
import { addDays, parseLocalDayFromIso } from '../times/localDays'
import { type DistanceInputs, distanceOf } from './eventDistance'

/** `isoDate` is a day, such as "2026-07-04". */
export type EventDateFilter = { kind: 'all' | 'today' | 'tomorrow' } | { kind: 'specific'; isoDate: string }

export type EventListFilters = {
  /** matches events in any of these categories; empty for all events */
  categoryIds: string[]
  date?: EventDateFilter
  distanceRadiusMetres?: number
}

/** The id for events without a category. */
export const OTHER_CATEGORY_ID = '__other__'

/** Undefined for a filter without a day. */
function dayOf(filter: EventDateFilter | undefined, now: Date): Date | undefined {
  if (filter?.kind === 'today') return now
  if (filter?.kind === 'tomorrow') return addDays(now, 1)
  return filter?.kind === 'specific' ? parseLocalDayFromIso(filter.isoDate) : undefined
}

const categoryIdsOf = ({ displayCategories = [] }: EventWithSchedules) => displayCategories.flatMap(({ id }) => id || [])

function isInCategories(event: EventWithSchedules, wanted: string[]): boolean {
  const ids = categoryIdsOf(event)
  return ids.length ? ids.some((id) => wanted.includes(id)) : wanted.includes(OTHER_CATEGORY_ID)
}

export function applyEventFilters(
  events: EventWithSchedules[],
  { categoryIds, date, distanceRadiusMetres }: EventListFilters,
  distanceInputs: DistanceInputs = {},
  now = new Date(),
): EventWithSchedules[] {
  const day = dayOf(date, now)
  const radius = distanceInputs.userLocation && distanceInputs.poiLookup && distanceRadiusMetres
  if (!categoryIds.length && !day && radius === undefined) return events
  return events.filter(
    (event) =>
      (!categoryIds.length || isInCategories(event, categoryIds)) &&
      (!day || eventOccursOnDate(event, day)) &&
      (radius === undefined || distanceOf(event, distanceInputs) <= radius),
  )
}

/** The categories that have events, or all categories while there are no events. */
export function deriveUsedCategories<Category extends EventCategory>(events: EventWithSchedules[], categories: Category[]): Category[] {
  if (!events.length) return categories
  const used = new Set(events.flatMap(categoryIdsOf))
  return categories.filter(({ id }) => id && used.has(id))
}
