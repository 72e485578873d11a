import type { HomeScreenCard } from '@core/brand/defaultHomeCards'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { type Bundled, builtInPicture } from '@device/builtInFiles'

const isVenueCard = ({ collection, logo }: HomeScreenCard) =>
  (collection === 'marketing_cards' && !!logo) || collection === 'ski_venue_home_cards'

/** The venues that the home cards of the brand level present, in the order of the cards. */
export function getBrandVenueIdsFromCards(cards: HomeScreenCard[] = []): string[] {
  return [...new Set(cards.filter(isVenueCard).flatMap((card) => card.venue_id?.id ?? []))]
}

/** The venue's drawing that the build brings along. */
export const builtInLogo = ({ icon }: VenueDescriptor) => (icon ? builtInPicture(icon as Bundled).uri : undefined)

type Fallback = { venues: VenueDescriptor[]; homeScreenFallback: HomeScreenCard[] }

/** What the brand level shows where no cards are configured for it: the picture, and a card for each venue. */
export function buildBrandLevelFallbackCards({ venues, homeScreenFallback }: Fallback): HomeScreenCard[] {
  const hero = homeScreenFallback.find(({ collection }) => collection === 'hero_carousel_cards')
  const venueCards = venues.map((venue, index) => {
    const position = hero ? index + 1 : index
    return {
      id: position,
      collection: 'marketing_cards',
      sort: position,
      logo: builtInLogo(venue),
      venue_id: { id: venue.venueId, virtual: false },
    }
  })
  return hero ? [{ ...hero, sort: 0 }, ...venueCards] : venueCards
}
