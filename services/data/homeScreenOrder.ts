import type { BaseUrls } from '../baseUrls'

type Card = { collection: string; [member: string]: unknown }

const venue = (venueId: string, cards: Card[]) => ({
  venueId,
  cards: cards.map((card, index) => ({ id: index + 1, sort: index + 1, ...card })),
})

const hours = { collection: 'venue_hours_cards' }
const messages = { collection: 'home_screen_messages_cards' }
const events = { collection: 'event_home_cards' }
const webcams = { collection: 'webcam_home_cards' }
const queue = { collection: 'fast_pass_cards' }

/** The home screen cards of each venue. For venues without a hero here, the app shows that of their brand, if there is one. */
export function homeScreenOrder({ platform }: BaseUrls) {
  const media = `${platform}/media`
  const pages = `${platform}/pages`

  const hero = (...slides: object[]) => ({ collection: 'hero_carousel_cards', hero_carousel: { hero_carousel_items: slides } })
  const seasonPass = (place: string) => ({
    collection: 'promo_banners',
    label: 'Season pass',
    image: `${media}/venues/${place}/season-pass.jpg`,
    cta: { link: `${pages}/pass`, title: 'Season pass' },
  })
  // the list of venues has only those for which the brand level (ZANO_ZAL) has one of these cards, with a logo
  const marketingCard = (id: string, place: string, overrides?: object) => ({
    collection: 'marketing_cards',
    venue_id: { id, virtual: false },
    logo: `${media}/places/${place}.png`,
    hero_image: null,
    ...overrides,
  })

  return {
    venues: [
      venue('ZANO_CR', [
        hero(
          {
            // the hill at the bottom of this image is high and dark, to be a background for the button
            image: `${media}/venues/cindora/hero-summer.jpg`,
            video_url: `${media}/venues/cindora/hero-summer.mp4`,
            cta: { link: `${pages}/summer`, label: 'Summer nights', colour: '#FFC202', show_cta: true },
          },
          { image: `${media}/venues/cindora/hero-carousel.jpg` },
        ),
        { ...hours, is_dark: false, background_colour: '#FFFFFF', icon_colour: '#FFC202', icon_background_colour: '#FFFFFF' },
        messages,
        queue,
        events,
        seasonPass('cindora'),
        webcams,
        { collection: 'ski_weather_cards', show_mountain_report: true },
        { collection: 'mountain_status_cards' },
      ]),
      venue('ZANO_CR_SD', [hours, messages, queue, events]),
      venue('ZANO_MV', [hours, messages, queue, events, seasonPass('marivel'), webcams]),
      venue('ZANO_MV_WL', [hero({ image: `${media}/venues/whimsel/hero.jpg` }), hours, messages, queue, events]),
      venue('ZANO_AQ', [hours, messages, events, seasonPass('aquenza'), webcams]),
      venue('ZANO_OB', [hours, messages, events]),
      venue('ZANO_KRB', [hours, messages, events, webcams]),
      venue('ZANO_ZAL', [
        { collection: 'login_cards', title: 'Login now!' },
        marketingCard('ZANO_CR', 'cindora/wheel'),
        marketingCard('ZANO_CR_SD', 'shadrel/lanterns', {
          venue_id: { id: 'ZANO_CR_SD', virtual: true },
          subtitle: 'Tonight',
          description: 'Doors at seven',
          background_colour: '#020202',
        }),
        marketingCard('ZANO_MV', 'marivel/balloon'),
        marketingCard('ZANO_MV_WL', 'whimsel/lanterns', { venue_id: { id: 'ZANO_MV_WL', virtual: true } }),
        marketingCard('ZANO_AQ', 'aquenza/slide'),
        marketingCard('ZANO_OB', 'ombrey/trees'),
        marketingCard('ZANO_KRB', 'korrabin/boat'),
      ]),
    ],
  }
}
