import type { EventWithSchedules } from '@events/EventWithSchedules'

export type HeroEventsMode = 'none' | 'featured' | 'promoted'

const HERO_EVENT_LIMIT = 6

/** The events to highlight above the list. Without promoted events, `promoted` uses the trending ones. */
export function resolveHeroEvents(
  mode: HeroEventsMode,
  events: EventWithSchedules[],
  featured: EventWithSchedules[] = [],
  trending: EventWithSchedules[] = [],
): EventWithSchedules[] {
  if (mode === 'none') return []
  if (mode === 'featured') return featured.slice(0, 1)
  const promoted = events.filter((event) => event.promoted)
  return (promoted.length ? promoted : trending).slice(0, HERO_EVENT_LIMIT)
}
