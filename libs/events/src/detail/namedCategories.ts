import type { EventCategory, EventWithSchedules } from '../EventWithSchedules'

export type NamedCategory = { id?: string; label: string }

/** The event's categories, each by its own name, else by the one that the venue gives it. Others are left out. */
export const namedCategories = ({ displayCategories = [] }: EventWithSchedules, categories: EventCategory[] = []): NamedCategory[] =>
  displayCategories.flatMap(({ id, label }) => {
    const name = label || (id && categories.find((known) => known.id === id)?.label)
    return name ? [{ id, label: name }] : []
  })
