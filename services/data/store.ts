import type { BaseUrls } from '../baseUrls'

/** `filter`: id of a filter below; `drawing`: a file in the venue's folder in art/places/; `page`: path of its page in the shop. */
type Product = [filter: string, title: string, body: string, drawing: string, page: string, price: number]

const tickets: Product[] = [
  ['tickets', 'Day ticket', 'One day, all rides', 'gate', 'day', 39],
  ['passes', 'Season pass', 'All summer, all rides', 'wheel', 'season', 120],
]
const extras: Product[] = [
  ['extras', 'Parking', 'A place near the gate', 'parking', 'parking', 12],
  ['extras', 'Picnic basket', 'For four, picked up at noon', 'kitchen', 'picnic', 48],
]
const nights: Product[] = [['tickets', 'Night ticket', 'From seven to one', 'gate', 'night', 29]]
const lanternNights: Product[] = [
  ['tickets', 'Night ticket', 'Until the last lantern is out', 'lanterns', 'lantern-night', 24],
  ['extras', 'A lantern of your own', 'Paper and glue. Bring patience', 'tent', 'lantern', 8],
]
const nightParking: Product[] = [['extras', 'Night parking', 'Lamps lead the way back to it', 'parking', 'night-parking', 10]]

/** All products by the path of their page in the shop. */
export const shopProducts = Object.fromEntries(
  [...tickets, ...extras, ...nights, ...lanternNights, ...nightParking].map(([, title, body, , page, price]) => [
    page,
    { title, body, price },
  ]),
)

/** Ombrey has no drawing of a wheel. */
const existingDrawing = (place: string, drawing: string) => (place === 'ombrey' && drawing === 'wheel' ? 'trees' : drawing)

export function store({ platform, shop }: BaseUrls) {
  const category = (id: number, name: string, venueId: string, place: string, products: Product[]) => ({
    id,
    name,
    cards: products.map(([filter, title, body, drawing, page], index) => ({
      id: id * 10 + index,
      title,
      body,
      image: `${platform}/media/places/${place}/${existingDrawing(place, drawing)}.jpg`,
      url: `${shop}/${page}?venueId=${venueId}`,
      filters: [filter],
    })),
  })

  const park = (venueId: string, place: string) => ({
    venueId,
    store: {
      filters: [
        { id: 'tickets', filter_icon: 'ticket' },
        { id: 'passes', filter_icon: 'passes' },
        { id: 'extras', filter_icon: 'extras' },
      ],
      promo_banner: {
        label: 'Season pass',
        image: `${platform}/media/venues/${place}/profile.jpg`,
        cta: { link: `${platform}/pages/pass?venueId=${venueId}`, title: 'Season pass' },
      },
      categories: [category(1, 'Tickets and passes', venueId, place, tickets), category(2, 'For your day', venueId, place, extras)],
    },
  })

  return {
    venues: [
      park('ZANO_CR', 'cindora'),
      park('ZANO_MV', 'marivel'),
      park('ZANO_AQ', 'aquenza'),
      park('ZANO_OB', 'ombrey'),
      park('ZANO_KRB', 'korrabin'),
      {
        venueId: 'ZANO_CR_SD',
        store: {
          categories: [category(1, 'Night tickets', 'ZANO_CR_SD', 'shadrel', nights)],
        },
      },
      {
        venueId: 'ZANO_MV_WL',
        store: {
          categories: [
            category(1, 'Nights of a thousand lanterns', 'ZANO_MV_WL', 'whimsel', lanternNights),
            category(2, 'For your way', 'ZANO_MV_WL', 'whimsel', nightParking),
          ],
        },
      },
    ],
  }
}
