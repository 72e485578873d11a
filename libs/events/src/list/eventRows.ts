import type { EventWithSchedules } from '../EventWithSchedules'
import type { EventListSection } from './eventSections'

/** A row of the list: the title of a category, the cards of its events, or a single event. */
export type EventListRow =
  | { kind: 'title'; key: string; sectionId: string; label: string; isPressable: boolean }
  | { kind: 'cards'; key: string; sectionId: string; events: EventWithSchedules[] }
  | { kind: 'event'; key: string; event: EventWithSchedules }

/** `categoryIds` are the categories that the list is already filtered by. */
export const sectionRows = (sections: EventListSection[], categoryIds: string[]): EventListRow[] =>
  sections.flatMap(({ id, label, events }) => [
    {
      kind: 'title',
      key: `title:${id}`,
      sectionId: id,
      label,
      isPressable: sections.length > 1 && !(categoryIds.length === 1 && categoryIds[0] === id),
    },
    { kind: 'cards', key: `cards:${id}`, sectionId: id, events },
  ])

export const flatRows = (events: EventWithSchedules[]): EventListRow[] => events.map((event) => ({ kind: 'event', key: event.id, event }))
