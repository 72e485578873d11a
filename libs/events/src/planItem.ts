/** Callbacks of a host that has a plan, with ids from `planItemId`. Without `onAddToPlan`, showings have no plan button. */
export type EventPlanCallbacks = {
  isInPlan?: (type: 'event', itemId: string) => boolean
  onAddToPlan?: (type: 'event', itemId: string) => void
  onRemoveFromPlan?: (type: 'event', itemId: string) => void
  onGoToPlan?: () => void
}

/** Separates an event's id from the start of a showing. An id without it means the whole event. */
export const PLAN_SCHEDULE_KEY_SEPARATOR = '@'

export const planItemId = (eventId: string, scheduleStart?: string): string =>
  scheduleStart ? eventId + PLAN_SCHEDULE_KEY_SEPARATOR + scheduleStart : eventId

export const eventIdFromPlanItemId = (id: string): string => id.split(PLAN_SCHEDULE_KEY_SEPARATOR)[0]!

export function scheduleStartFromPlanItemId(id: string): string | undefined {
  const separator = id.indexOf(PLAN_SCHEDULE_KEY_SEPARATOR)
  return separator < 0 ? undefined : id.slice(separator + 1)
}
