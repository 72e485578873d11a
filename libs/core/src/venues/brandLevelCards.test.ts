import type { HomeScreenCard } from '@core/brand/defaultHomeCards'
import { buildBrandLevelFallbackCards, getBrandVenueIdsFromCards } from './brandLevelCards'

const card = (collection: string, id: string, logo?: string) => ({ collection, logo, venue_id: { id } })

test('returns the venues in the order of their cards, without duplicates', () => {
  const cards = [
    { collection: 'hero_carousel_cards', logo: 'logo' },
    card('marketing_cards', 'B', 'logo'),
    card('ski_venue_home_cards', 'A'),
    card('marketing_cards', 'B', 'logo'),
    card('marketing_cards', 'C'),
    { collection: 'ski_venue_home_cards' },
  ]
  expect(getBrandVenueIdsFromCards(cards)).toEqual(['B', 'A'])
  expect(getBrandVenueIdsFromCards()).toEqual([])
})

test('creates a card for each venue, after the hero card if there is one', () => {
  const venues = [
    { venueId: 'A', brandId: 'a', name: 'A', icon: 7 },
    { venueId: 'B', brandId: 'b', name: 'B' },
  ]
  const hero = { id: 9, collection: 'hero_carousel_cards', sort: 4 }
  const order = (homeScreenFallback: HomeScreenCard[]) =>
    buildBrandLevelFallbackCards({ venues, homeScreenFallback }).map(({ id, sort, logo, venue_id }) => [id, sort, venue_id?.id, logo])

  expect(order([{ collection: 'venue_hours_cards' }, hero])).toEqual([
    [9, 0, undefined, undefined],
    [1, 1, 'A', 'picture:7'],
    [2, 2, 'B', undefined],
  ])
  expect(order([])).toEqual([
    [0, 0, 'A', 'picture:7'],
    [1, 1, 'B', undefined],
  ])
})
