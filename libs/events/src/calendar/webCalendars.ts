import { formatUtc, formatUtcDate } from './calendarTime'
import { type CalendarEvent, type CalendarOptions, upcomingShowing } from './upcomingShowing'

const buildUrl = (base: string, query: Record<string, string | undefined>) =>
  `${base}?${new URLSearchParams(Object.entries(query).flatMap(([key, value]) => (value ? [[key, value]] : [])))}`

/** The URL of a prefilled form for a new entry; undefined for an event without a time. */
export function buildGoogleCalendarUrl(event: CalendarEvent, { location }: CalendarOptions = {}): string | undefined {
  const showing = upcomingShowing(event)
  if (!showing) return undefined
  const format = showing.isFullDay ? formatUtcDate : formatUtc
  return buildUrl('https://calendar.google.com/calendar/render', {
    action: 'TEMPLATE',
    text: event.title || 'Event',
    dates: `${format(showing.start)}/${format(showing.end)}`,
    details: event.description,
    location,
  })
}

/** The URL of a prefilled form for a new entry; undefined for an event without a time. */
export function buildOutlookComUrl(event: CalendarEvent, { location }: CalendarOptions = {}): string | undefined {
  const showing = upcomingShowing(event)
  if (!showing) return undefined
  return buildUrl('https://outlook.live.com/calendar/0/deeplink/compose', {
    path: '/calendar/action/compose',
    rru: 'addevent',
    subject: event.title || 'Event',
    startdt: showing.start.toISOString(),
    enddt: showing.end.toISOString(),
    body: event.description,
    location,
  })
}
