import type { EventCategory, EventWithSchedules } from '../EventWithSchedules'
import { formatEventCategoryIdForDisplay } from '../formatEventCategoryIdForDisplay'
import { deriveUsedCategories, OTHER_CATEGORY_ID } from './eventFilters'

export type EventListSection = { id: string; label: string; events: EventWithSchedules[] }

/** Groups events by their first category, or under an empty id if they have none. All given categories get a group, in their order. */
export function groupEventsByCategory(events: EventWithSchedules[], categories: EventCategory[]): Map<string, EventWithSchedules[]> {
  const groups = new Map<string, EventWithSchedules[]>()
  for (const { id } of categories) if (id) groups.set(id, [])
  groups.set('', [])
  for (const event of events) {
    const id = event.displayCategories?.find((category) => category.id)?.id ?? ''
    const group = groups.get(id)
    if (group) group.push(event)
    else groups.set(id, [event])
  }
  return groups
}

/** The label for a category that the platform does not list: the one in an event, or else one made from the id. */
function unlistedLabel(id: string, events: EventWithSchedules[]): string {
  const own = events.flatMap(({ displayCategories = [] }) => displayCategories).find((category) => category.id === id && category.label)
  return own?.label ?? formatEventCategoryIdForDisplay(id)
}

export function buildEventSections(events: EventWithSchedules[], categories: EventCategory[]): EventListSection[] {
  const listed = deriveUsedCategories(events, categories)
  const labels = new Map(listed.map(({ id, label }) => [id, label || id]))
  const sections: EventListSection[] = []
  const groups = groupEventsByCategory(events, listed)
  const others = groups.get('') ?? []
  groups.delete('')
  for (const [id, group] of groups) {
    if (group.length) sections.push({ id, label: labels.get(id) ?? unlistedLabel(id, group), events: group })
  }
  if (others.length) sections.push({ id: OTHER_CATEGORY_ID, label: 'Other Events', events: others })
  return sections
}

/** The category that the list is filtered by, if it is exactly one, and a known one. */
export function findActiveCategory(
  categoryIds: string[],
  sections: EventListSection[],
  categories: EventCategory[],
  events: EventWithSchedules[],
): { id: string; label: string } | undefined {
  const [id] = categoryIds
  if (!id || categoryIds.length > 1) return undefined
  if (id === OTHER_CATEGORY_ID) return { id, label: 'Other Events' }
  const section = sections.find((candidate) => candidate.id === id)
  if (section) return section
  const category = categories.find((candidate) => candidate.id === id)
  if (category) return { id, label: category.label || id }
  // no section has this id: its events are excluded by the search or another filter, or listed under their first category. The guest must
  // still be able to remove the category filter
  const isUsed = events.some(({ displayCategories = [] }) => displayCategories.some((used) => used.id === id))
  return isUsed ? { id, label: unlistedLabel(id, events) } : undefined
}
