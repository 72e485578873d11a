import { type EventCategoryLabelMap, type EventCategoryOption, getEventCategoryLabel } from '@core/points/eventCategories'
import type { PoiRecord } from '@core/points/poiRecord'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { fullSizeImageUrl } from '@events/eventImages'
import type { PlanItem } from './planItems'

/** A place or an event that can be added to the plan. */
export type PlanChoice = {
  type: PlanItem['type']
  /** a place without an id cannot be added */
  id?: string
  title: string
  description?: string
  imageUrl?: string
  category?: string
  event?: EventWithSchedules
}

// the texts and images of places and events, both for browsing and in the plan

export const describePlace = (poi?: PoiRecord) => ({
  title: poi?.title || poi?.name || '',
  description: poi?.description,
  imageUrl: fullSizeImageUrl(poi?.images?.[0]),
  category: poi?.displayCategories?.find(({ label }) => label)?.label,
})

export const describeEvent = (labels: EventCategoryLabelMap, event?: EventWithSchedules, category?: string) => ({
  title: event?.title ?? '',
  description: event?.description,
  imageUrl: fullSizeImageUrl(event?.images?.[0]),
  category: event && getEventCategoryLabel(event, labels, category),
})

/** Categories of places have labels but no ids. */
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
