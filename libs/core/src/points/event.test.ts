import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import {
  fetchEventCategoriesAsync,
  fetchEventsAsync,
  selectAllEvents,
  selectEventCategoryOptions,
  selectFeaturedEventsHydrated,
  selectTrendingEventsHydrated,
} from './event'
import { getEventCategoryLabel } from './eventCategories'

const calendar = {
  events: [
    { id: 'parade', title: 'Parade', displayCategories: [{ id: 'families' }, { id: 'lateNight' }] },
    { id: 'untitled' },
    { id: 'concert', title: 'Concert', displayCategories: [{ id: 'music' }, { id: 'families' }] },
  ],
  schedules: [
    { eventId: 'parade', start: '2026-07-05T19:30:00-06:00' },
    { start: '2026-07-04T10:00:00-06:00' },
    { eventId: 'parade', start: '2026-07-04T19:30:00-06:00' },
  ],
  trendingEvents: [{ eventId: 'concert' }, { eventId: 'gone' }, { eventId: 'concert' }],
}
const categories = { categories: [{ id: 'music', label: 'Big stage' }, { id: 'families' }] }

let isDown = false
const server = localServer(({ url }) => {
  if (isDown) return 500
  return url.includes('/calendars/events') ? calendar : categories
})
beforeEach(() => {
  isDown = false
})

test('loads events that have a title, with their show times, and keeps them when the platform fails', async () => {
  const { store, enter } = await startApp({ baseUrl: server.origin, venue: 'ZANO_CR' })
  const ids = (select: typeof selectAllEvents) => select(store.getState()).map(({ id }) => id)
  await store.dispatch(fetchEventsAsync())
  expect(server.requests).toMatchObject([{ url: '/api/v2/venues/ZANO_CR/calendars/events?days=30', headers: { 'x-customer-id': 'zano' } }])

  const all = selectAllEvents(store.getState())
  expect(all.map(({ title, schedules }) => [title, schedules?.map(({ start }) => start?.slice(0, 10))])).toEqual([
    ['Parade', ['2026-07-05', '2026-07-04']],
    ['Concert', undefined],
  ])
  expect([ids(selectTrendingEventsHydrated), ids(selectFeaturedEventsHydrated)]).toEqual([['concert', 'concert'], []])

  isDown = true
  expect(await store.dispatch(fetchEventsAsync())).toHaveProperty('error')
  // the same object, so that components do not re-render
  expect(selectAllEvents(store.getState())).toBe(all)
  enter('ZANO_MV')
  expect(selectAllEvents(store.getState())).toEqual([])
})

test("uses the platform's category names, or else names derived from the ids", async () => {
  const { store } = await startApp({ baseUrl: server.origin, venue: 'ZANO_CR' })
  const labels = () => selectEventCategoryOptions(store.getState()).map(({ label }) => label)
  await store.dispatch(fetchEventsAsync())
  await store.dispatch(fetchEventCategoriesAsync())
  expect(labels()).toEqual(['Big stage', 'Families', 'Late Night'])

  // a failed request removes the platform's names
  isDown = true
  await store.dispatch(fetchEventCategoriesAsync())
  expect(labels()).toEqual(['Families', 'Late Night', 'Music'])
})

test.each([
  ['the preferred category', [{ id: 'music' }, { id: 'kids_zone' }], 'kids_zone', 'Kids Zone'],
  ['its first category if it lacks the preferred one', [{ id: 'music' }, { id: 'kids_zone' }], 'walks', 'Big stage'],
  ['its first category if none is preferred', [{ id: 'live-acts', label: 'Live!' }], undefined, 'Live!'],
  ['no category if it has none', [], 'music', undefined],
])('labels an event with %s', (_, displayCategories, preferredId, label) => {
  expect(getEventCategoryLabel({ displayCategories }, { music: 'Big stage' }, preferredId)).toBe(label)
})
