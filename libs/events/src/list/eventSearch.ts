import type { EventWithSchedules } from '../EventWithSchedules'

type Searched = Pick<EventWithSchedules, 'title' | 'description'>

const normalise = (query: string) => query.trim().toLowerCase()

/** Whether the title or the description contains the whole query. */
export const matchesEventSearch = ({ title, description }: Partial<Searched>, query: string): boolean =>
  [title, description].some((text = '') => text.toLowerCase().includes(normalise(query)))

export const filterEventsBySearch = (events: EventWithSchedules[], query: string): EventWithSchedules[] =>
  normalise(query) ? events.filter((event) => matchesEventSearch(event, query)) : events
