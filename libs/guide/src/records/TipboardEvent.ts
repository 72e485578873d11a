/** `start` and `end` have the format of the events service: "2026-07-04T19:30:00-06:00". */
export type TipboardSchedule = { eventId: string; start: string; end?: string }

export type TipboardEvent = {
  id: string
  title?: string
  name?: string
  /** where it takes place */
  associatedPois?: { id?: string }[]
  schedules?: TipboardSchedule[]
}
