import type { HomeScreenCard } from '@core/brand/defaultHomeCards'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { type BundledFile, builtInImage } from '@device/builtInFiles'

const isVenueCard = ({ collection, logo }: HomeScreenCard) =>
  (collection === 'marketing_cards' && !!logo) || collection === 'ski_venue_home_cards'

/** Returns the venues on the brand level's home cards, in the order of the cards. */
export function getBrandVenueIdsFromCards(cards: HomeScreenCard[] = []): string[] {
  return [...new Set(cards.filter(isVenueCard).flatMap((card) => card.venue_id?.id ?? []))]
}

/** The venue's logo that is bundled with the app. */
export const builtInLogo = ({ icon }: VenueDescriptor) => (icon ? builtInImage(icon as BundledFile).uri : undefined)

type Fallback = { venues: VenueDescriptor[]; homeScreenFallback: HomeScreenCard[] }

/** Creates the home cards for a brand level without configured cards: the hero image and a card for each venue. */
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
