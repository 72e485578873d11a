/** What a host with a plan tells and takes. Without `onAddToPlan` no event can be put into it. */
export type EventPlanCallbacks = {
  isInPlan?: (type: 'event', itemId: string) => boolean
  onAddToPlan?: (type: 'event', itemId: string) => void
  onRemoveFromPlan?: (type: 'event', itemId: string) => void
  onGoToPlan?: () => void
}

/** Between an event's id and the start of the showing that is meant; alone, the id means the whole event. */
export const PLAN_SCHEDULE_KEY_SEPARATOR = '@'

export const planItemId = (eventId: string, scheduleStart?: string): string =>
  scheduleStart ? eventId + PLAN_SCHEDULE_KEY_SEPARATOR + scheduleStart : eventId

export const eventIdFromPlanItemId = (id: string): string => id.split(PLAN_SCHEDULE_KEY_SEPARATOR)[0]!

export function scheduleStartFromPlanItemId(id: string): string | undefined {
  const separator = id.indexOf(PLAN_SCHEDULE_KEY_SEPARATOR)
  return separator < 0 ? undefined : id.slice(separator + 1)
}
