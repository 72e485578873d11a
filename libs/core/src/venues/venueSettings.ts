import type { MirvaloVenueConfig, VenueDescriptor } from '@core/state/content/venueSelection'
import type { BrevantHeadlessConfig } from '@core/state/store/app'

type Venue = VenueDescriptor | null | undefined

/** Returns a function that reads a venue's settings. An event without its own settings inherits those of its park. */
const settingsOf =
  <Settings>(read: (venue: VenueDescriptor) => Settings | undefined) =>
  (venue: Venue, venues: VenueDescriptor[]): Settings | undefined => {
    const own = venue && read(venue)
    if (own || venue?.isVirtual !== true || !venue.parentVenueId) return own ?? undefined
    const park = venues.find(({ venueId }) => venueId === venue.parentVenueId)
    return park && read(park)
  }

export const getVenueTandriConfig = settingsOf<MirvaloVenueConfig>(({ mirvalo }) => mirvalo)

export const getVenueHeadlessConfig = settingsOf<BrevantHeadlessConfig>(({ brevantHeadless }) => brevantHeadless)

export const isVenueFastTrackEnabled = (venue: Venue, venues: VenueDescriptor[]): boolean =>
  getVenueTandriConfig(venue, venues)?.fastTrackEnabled === true
