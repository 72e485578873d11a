import type { EventWithSchedules } from './EventWithSchedules'
import { showingSpan } from './times/showingSpan'

export const isEventLive = ({ schedules = [] }: Pick<EventWithSchedules, 'schedules'>, now = Date.now()): boolean =>
  schedules.some((schedule) => {
    const span = showingSpan(schedule)
    return span && span.start <= now && now < span.end
  })

/** The duration of the first showing that has an end; undefined if it lasts all day. */
export function getEventDurationMinutes({ schedules = [] }: Pick<EventWithSchedules, 'schedules'>): number | undefined {
  const first = schedules.find(({ start, end }) => start && end)
  const span = first && !first.isFullDay && showingSpan(first)
  const minutes = span ? Math.round((span.end - span.start) / 60_000) : 0
  return minutes > 0 ? minutes : undefined
}

/** "1 hr 30 min" */
export function formatDurationMinutes(minutes: number): string {
  const hours = Math.floor(minutes / 60)
  const rest = minutes % 60
  return [hours && `${hours} hr`, (rest || !hours) && `${rest} min`].filter(Boolean).join(' ')
}

export const shouldShowArriveEarly = ({ suggestedArrival }: Pick<EventWithSchedules, 'suggestedArrival'>): boolean =>
  suggestedArrival?.toUpperCase() === 'EARLY'

type WithAttributes = Pick<EventWithSchedules, 'attributes'>
type EventAttribute = NonNullable<EventWithSchedules['attributes']>[number]

/** The attributes that have a label. */
export const renderableAttributes = (event?: WithAttributes): EventAttribute[] =>
  (event?.attributes ?? []).filter(({ label }) => typeof label === 'string' && label.trim())

export const firstEventAttribute = (event: WithAttributes): EventAttribute | undefined => renderableAttributes(event)[0]

export const firstEventAttributeLabel = (event: WithAttributes): string | undefined => firstEventAttribute(event)?.label?.trim()
