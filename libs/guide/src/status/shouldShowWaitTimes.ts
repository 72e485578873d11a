import type { PoiVenueMode, WaitTimesVisibility } from '../records/TipboardConfig'

/** Who is far away could not join the line anyway: unless the venue says otherwise, waits are for those inside it. */
export const shouldShowWaitTimes = (visibility: WaitTimesVisibility | undefined, venueMode: PoiVenueMode) =>
  visibility === 'always' || (visibility !== 'never' && venueMode === 'in-venue')
