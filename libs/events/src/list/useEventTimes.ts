import type { EventWithSchedules } from '../EventWithSchedules'
import { isEventLive, shouldShowArriveEarly } from '../eventFacts'
import { useNow } from '../times/now'
import { endsAtLabel, nextScheduleLabel } from '../times/scheduleLabels'
import type { TimeZoneMode } from '../times/wallClock'

/** The time label and the badges of an event card, updated every minute. */
export function useEventTimes(event: EventWithSchedules, timeZoneMode?: TimeZoneMode) {
  const now = useNow()
  const label = endsAtLabel(nextScheduleLabel(event, now, timeZoneMode))
  return { label, isLive: Boolean(label) && isEventLive(event, now.getTime()), shouldArriveEarly: shouldShowArriveEarly(event) }
}
