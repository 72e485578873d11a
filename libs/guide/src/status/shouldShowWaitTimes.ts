import type { PoiVenueMode, WaitTimesVisibility } from '../records/TipboardConfig'

/** By default, only guests in the venue see wait times: others could not join a queue anyway. */
export const shouldShowWaitTimes = (visibility: WaitTimesVisibility | undefined, venueMode: PoiVenueMode) =>
  visibility === 'always' || (visibility !== 'never' && venueMode === 'in-venue')
