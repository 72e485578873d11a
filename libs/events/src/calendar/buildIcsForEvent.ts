import type { EventSchedule } from '../EventWithSchedules'
import { utcDateForm, utcForm } from './calendarTime'
import { type CalendarEvent, type CalendarOptions, readShowing } from './upcomingShowing'

/** A control character would end the line, or the file. */
const clean = (text: string) => text.replace(/\p{Cc}+/gu, ' ')

const escapeText = (text: string) => clean(text.replace(/\\/g, '\\\\').replace(/;/g, '\\;').replace(/,/g, '\\,').replace(/\r?\n/g, '\\n'))

/** As it is written at the venue, whatever the day elsewhere. */
function writtenDate(text = '', daysLater = 0): string | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text) ?? []
  return year && utcDateForm(new Date(Date.UTC(Number(year), Number(month) - 1, Number(day) + daysLater)))
}

/** The first day that is not the entry's any more. What ends at midnight does not touch the day that begins then. */
function dayAfter({ start = '', end }: EventSchedule): string | undefined {
  const last = end || start
  return writtenDate(last, last.includes('T00:00') && last.slice(0, 10) > start.slice(0, 10) ? 0 : 1)
}

function timeLines(schedule: EventSchedule): string[] | undefined {
  const showing = readShowing(schedule)
  if (!showing) return undefined
  const firstDay = showing.isFullDay && writtenDate(schedule.start)
  const end = firstDay && dayAfter(schedule)
  return [
    firstDay ? `DTSTART;VALUE=DATE:${firstDay}` : `DTSTART:${utcForm(showing.start)}`,
    end ? `DTEND;VALUE=DATE:${end}` : `DTEND:${utcForm(showing.end)}`,
  ]
}

/** An iCalendar document with an entry for each showing, or a single one without a time. */
export function buildIcsForEvent(event: CalendarEvent, { location, url }: CalendarOptions = {}): string {
  const entry = (key: string, times: string[]) => [
    'BEGIN:VEVENT',
    `UID:${clean(key)}@event-web-app`,
    `DTSTAMP:${utcForm(new Date())}`,
    ...times,
    `SUMMARY:${escapeText(event.title || 'Event')}`,
    ...(event.description ? [`DESCRIPTION:${escapeText(event.description)}`] : []),
    ...(location ? [`LOCATION:${escapeText(location)}`] : []),
    ...(url ? [`URL:${clean(url)}`] : []),
    'END:VEVENT',
  ]
  const entries = event.schedules?.length
    ? event.schedules.flatMap((schedule) => {
        const times = timeLines(schedule)
        return times ? entry(`${event.id}-${schedule.start}`, times) : []
      })
    : entry(event.id, [])
  const header = ['BEGIN:VCALENDAR', 'VERSION:2.0', 'PRODID:-//Halvo//Event Web App//EN', 'CALSCALE:GREGORIAN', 'METHOD:PUBLISH']
  return [...header, ...entries, 'END:VCALENDAR'].join('\r\n')
}
