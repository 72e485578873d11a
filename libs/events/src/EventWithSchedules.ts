import type { ContentRecord } from '@clients/content'

type StoredEvent = ContentRecord<'SimplifiedEventDto'>

/** One showing. Its times are in venue time, with their UTC offset: "2026-07-04T19:30:00-06:00". */
export type EventSchedule = ContentRecord<'BizOrqContentDtoEventEventScheduleDto'>

export type EventCategory = Pick<ContentRecord<'EventCategoryDto'>, 'id' | 'label'>

/** An event with its showings; `schedules` is missing if there are none. The first category is the main one. */
export type EventWithSchedules = Omit<StoredEvent, 'id' | 'title' | 'displayCategories'> & {
  id: string
  title: string
  displayCategories?: EventCategory[]
  schedules?: EventSchedule[]
}
