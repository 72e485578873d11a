import { type EventCategoryLabelMap, type EventCategoryOption, getEventCategoryLabel } from '@core/points/eventCategories'
import type { PoiRecord } from '@core/points/poiRecord'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { imageAddress } from '@events/eventImages'
import type { PlanItem } from './planItems'

/** Something that can be put into the plan. */
export type PlanChoice = {
  type: PlanItem['type']
  /** a place without one can only be looked at */
  id?: string
  title: string
  description?: string
  imageUrl?: string
  category?: string
  event?: EventWithSchedules
}

// what the plan says of a place or an event, before and after it is put there

export const describePlace = (poi?: PoiRecord) => ({
  title: poi?.title || poi?.name || '',
  description: poi?.description,
  imageUrl: imageAddress(poi?.images?.[0]),
  category: poi?.displayCategories?.find(({ label }) => label)?.label,
})

export const describeEvent = (labels: EventCategoryLabelMap, event?: EventWithSchedules, category?: string) => ({
  title: event?.title ?? '',
  description: event?.description,
  imageUrl: imageAddress(event?.images?.[0]),
  category: event && getEventCategoryLabel(event, labels, category),
})

/** Places know their categories by name alone. */
export function placeCategories(pois: PoiRecord[]): EventCategoryOption[] {
  const labels = new Set(pois.flatMap(({ displayCategories = [] }) => displayCategories.flatMap(({ label }) => label || [])))
  return [...labels].sort().map((label) => ({ id: label, label }))
}

export const placeChoices = (pois: PoiRecord[], category?: string): PlanChoice[] =>
  pois
    .filter(({ displayCategories }) => !category || displayCategories?.some(({ label }) => label === category))
    .map((poi) => ({ type: 'poi', id: poi.id, ...describePlace(poi) }))

export const eventChoices = (events: EventWithSchedules[], labels: EventCategoryLabelMap, category?: string): PlanChoice[] =>
  events
    .filter(({ displayCategories }) => !category || displayCategories?.some(({ id }) => id === category))
    .map((event) => ({ type: 'event', id: event.id, event, ...describeEvent(labels, event, category) }))
