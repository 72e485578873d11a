import { type EventCategoryLabelMap, type EventCategoryOption, getEventCategoryLabel } from '@core/points/eventCategories'
import type { PoiRecord } from '@core/points/poiRecord'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { fullSizeImageUrl } from '@events/eventImages'
import type { PlanItem } from './planItems'

/** A POI or an event in the list for browsing. */
export type PlanChoice = {
  type: PlanItem['type']
  /** entries without an id are shown, but cannot be added to the plan */
  id?: string
  title: string
  description?: string
  imageUrl?: string
  /** the label of a category */
  category?: string
  event?: EventWithSchedules
}

/** Texts and image of a POI, for its card in the plan and in the list for browsing. */
export const poiCardContent = (poi?: PoiRecord) => ({
  title: poi?.title || poi?.name || '',
  description: poi?.description,
  imageUrl: fullSizeImageUrl(poi?.images?.[0]),
  category: poi?.displayCategories?.find(({ label }) => label)?.label,
})

export const eventCardContent = (labels: EventCategoryLabelMap, event?: EventWithSchedules, categoryId?: string) => ({
  title: event?.title ?? '',
  description: event?.description,
  imageUrl: fullSizeImageUrl(event?.images?.[0]),
  category: event && getEventCategoryLabel(event, labels, categoryId),
})

/** The categories of these POIs, for the filter. POIs are filtered by label, so the label is also the id. */
export function poiCategories(pois: PoiRecord[]): EventCategoryOption[] {
  const labels = new Set(pois.flatMap(({ displayCategories = [] }) => displayCategories.flatMap(({ label }) => label || [])))
  return [...labels].sort().map((label) => ({ id: label, label }))
}

export const poiChoices = (pois: PoiRecord[], category?: string): PlanChoice[] =>
  pois
    .filter(({ displayCategories }) => !category || displayCategories?.some(({ label }) => label === category))
    .map((poi) => ({ type: 'poi', id: poi.id, ...poiCardContent(poi) }))

export const eventChoices = (events: EventWithSchedules[], labels: EventCategoryLabelMap, categoryId?: string): PlanChoice[] =>
  events
    .filter(({ displayCategories }) => !categoryId || displayCategories?.some(({ id }) => id === categoryId))
    .map((event) => ({ type: 'event', id: event.id, event, ...eventCardContent(labels, event, categoryId) }))
