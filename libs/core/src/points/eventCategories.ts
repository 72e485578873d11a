import type { EventCategory, EventWithSchedules } from '@events/EventWithSchedules'
import { formatEventCategoryIdForDisplay } from '@events/formatEventCategoryIdForDisplay'

export type EventCategoryOption = { id: string; label: string }

/** Category names by id. */
export type EventCategoryLabelMap = { [id: string]: string }

export const buildEventCategoryLabelMap = (categories: EventCategory[]): EventCategoryLabelMap =>
  Object.fromEntries(categories.flatMap(({ id, label }) => (id ? [[id, label || formatEventCategoryIdForDisplay(id)]] : [])))

const labelOf = ({ id = '', label }: EventCategory, labels: EventCategoryLabelMap) =>
  labels[id] || label || formatEventCategoryIdForDisplay(id)

/** Returns the name of the preferred category if the event belongs to it, else of the event's first category. */
export function getEventCategoryLabel(
  { displayCategories = [] }: Pick<EventWithSchedules, 'displayCategories'>,
  labels: EventCategoryLabelMap,
  preferredId?: string,
): string | undefined {
  const category = (preferredId && displayCategories.find(({ id }) => id === preferredId)) || displayCategories[0]
  return category?.id ? labelOf(category, labels) : undefined
}

/** Returns all categories that have events, sorted by name. */
export function buildEventCategoryOptions(
  events: Pick<EventWithSchedules, 'displayCategories'>[],
  labels: EventCategoryLabelMap,
): EventCategoryOption[] {
  const options = new Map<string, EventCategoryOption>()
  for (const category of events.flatMap(({ displayCategories = [] }) => displayCategories)) {
    const { id } = category
    if (id && !options.has(id)) options.set(id, { id, label: labelOf(category, labels) })
  }
  return [...options.values()].sort((first, second) => first.label.localeCompare(second.label))
}
