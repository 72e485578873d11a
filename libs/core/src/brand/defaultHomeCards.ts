type HeroCarouselItem = {
  image?: string
  video_url?: string
  cta?: { link?: string; label?: string; colour?: string; show_cta?: boolean }
}

/** One card of the home screen, as the CMS sends it. Each kind of card has more fields, which its component defines. */
export type HomeScreenCard = {
  id?: number | string
  /** the kind of card, such as "venue_hours_cards" */
  collection?: string
  /** position in ascending order; defaults to 0 */
  sort?: number
  /** the venue that the card presents */
  venue_id?: { id: string; virtual?: boolean }
  logo?: string
  image?: string
  hero_carousel?: { hero_carousel_items: HeroCarouselItem[] }
  [field: string]: unknown
}

/** The home cards of venues for which neither the CMS nor the brand defines any. */
export const defaultHomeCards: HomeScreenCard[] = [
  // an item without an image shows the brand's default image
  { id: 0, collection: 'hero_carousel_cards', sort: 0, hero_carousel: { hero_carousel_items: [{}] } },
  { id: 1, collection: 'venue_hours_cards', sort: 1 },
  { id: 2, collection: 'home_screen_messages_cards', sort: 2 },
  { id: 3, collection: 'event_home_cards', sort: 3 },
]
