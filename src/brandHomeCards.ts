import type { HomeScreenCard, VenueDescriptor } from '@core/index'
import { aquenzaVenue } from '../libs/venues/aquenza/venue'
import { cindoraVenue } from '../libs/venues/cindora/venue'
import { heroCard, mediaUrl, videoSlide } from '../libs/venues/kit/homeCards'
import { marivelVenue } from '../libs/venues/marivel/venue'
import { ombreyVenue } from '../libs/venues/ombrey/venue'

const listedVenues: [VenueDescriptor, logo: string][] = [
  [cindoraVenue, 'wheel'],
  [marivelVenue, 'balloon'],
  [ombreyVenue, 'trees'],
  [aquenzaVenue, 'slide'],
]

/**
 * Shown while the CMS has no home cards: all of them for a venue without a brand of its own, but only the hero and the sign-in card at the
 * brand level, where the core creates a card for each park.
 */
export const brandHomeCards: HomeScreenCard[] = [
  heroCard([{ ...videoSlide('app/hero'), cta: { link: process.env.EXPO_PUBLIC_WEBSITE_URL, label: 'Our website', show_cta: false } }]),
  { id: 1, collection: 'login_cards', sort: 1, title: 'Login now!' },
  ...listedVenues.map(([{ venueId, brandId, selectionCard }, logo], index) => ({
    id: index + 2,
    collection: 'marketing_cards',
    sort: index + 2,
    venue_id: { id: venueId },
    background_colour: selectionCard?.backgroundColor,
    description: selectionCard?.description,
    logo: mediaUrl(`places/${brandId}/${logo}.png`),
    hero_image: mediaUrl(`venues/${brandId}/hero.png`),
  })),
]
