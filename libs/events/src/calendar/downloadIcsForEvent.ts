import { saveFile } from '@device/external'
import { buildIcsForEvent } from './buildIcsForEvent'
import type { CalendarEvent, CalendarOptions } from './upcomingShowing'

const fileName = (title: string) =>
  title
    .toLowerCase()
    .replace(/[^a-z\d]+/g, '-')
    .replace(/^-|-$/g, '') || 'event'

/** For browsers only: phones have no downloads. */
export function downloadIcsForEvent(event: CalendarEvent, options?: CalendarOptions): void {
  saveFile(`${fileName(event.title || 'event')}.ics`, 'text/calendar;charset=utf-8', buildIcsForEvent(event, options))
}
