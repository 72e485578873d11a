import type { VenueDescriptor } from '@core/state/content/venueSelection'

type Venue = Pick<VenueDescriptor, 'venueId' | 'isVirtual' | 'parentVenueId'>

/** The places whose tickets are asked for: the chosen ones, else all and the app itself. Tickets of an event are its park's. */
export function resolveWalletPlaceIds(venues: Venue[], selectedSites: string[], appId?: string): string[] | undefined {
  const all = [...venues.map(({ venueId }) => venueId), ...(appId ? [appId] : [])]
  const chosen = selectedSites.length ? selectedSites : all
  if (!chosen.length) return undefined
  const places = chosen.map((id) => {
    const venue = venues.find(({ venueId }) => venueId === id)
    return (venue?.isVirtual === true && venue.parentVenueId) || id
  })
  return [...new Set(places)]
}
