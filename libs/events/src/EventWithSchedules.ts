import type { ContentRecord } from '@clients/content'

type StoredEvent = ContentRecord<'SimplifiedEventDto'>

/** One showing. Its times are written by the clocks of the venue, with their offset: "2026-07-04T19:30:00-06:00". */
export type EventSchedule = ContentRecord<'BizOrqContentDtoEventEventScheduleDto'>

export type EventCategory = Pick<ContentRecord<'EventCategoryDto'>, 'id' | 'label'>

/** An event with all its showings; without any it has no `schedules`. The first of its categories counts most. */
export type EventWithSchedules = Omit<StoredEvent, 'id' | 'title' | 'displayCategories'> & {
  id: string
  title: string
  displayCategories?: EventCategory[]
  schedules?: EventSchedule[]
}
