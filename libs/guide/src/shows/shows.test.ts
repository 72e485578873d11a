import { clock } from '@testing/clock'
import type { TipboardEvent } from '../records/TipboardEvent'
import type { TipboardPoi } from '../records/TipboardPoi'
import { findEventDominantCategoryId } from './findEventDominantCategoryId'
import { formatScheduleTime } from './formatScheduleTime'
import { getEventsForPoi } from './getEventsForPoi'
import { indexEventsByPoi } from './indexEventsByPoi'
import { poiHasEventsToday, poiHasEventWithin } from './poiHasEvents'

const show = (id: string, poiId: string, ...starts: string[]): TipboardEvent => ({
  id,
  associatedPois: [{ id: poiId }, {}],
  schedules: starts.map((start) => ({ eventId: id, start })),
})

const eventsOf = () =>
  indexEventsByPoi([
    show('over', 'stage', '2026-07-04T10:00'),
    show('later', 'stage', '2026-07-04T23:30', 'soon', '2026-07-04T14:00'),
    show('next', 'stage', '2026-07-04T22:30', '2026-07-05T22:30'),
    show('tomorrow', 'pier', '2026-07-05T00:30'),
  ])

test.each(['America/Los_Angeles', 'Asia/Tokyo'])('in %s, a day starts and ends in the time zone of the phone', (zone) => {
  clock.setTimeZone(zone)
  clock.set(new Date(2026, 6, 4, 22))
  const index = eventsOf()
  expect(
    getEventsForPoi('stage', index).map(({ event, schedules, nextSchedule }) => [event.id, schedules.length, nextSchedule?.start]),
  ).toEqual([
    ['next', 1, '2026-07-04T22:30'],
    ['later', 2, '2026-07-04T23:30'],
    ['over', 1, undefined],
  ])
  expect(poiHasEventsToday('pier', index)).toBe(false)
  expect([2, 3, 0].map((hours) => poiHasEventWithin('pier', index, hours))).toEqual([false, true, true])
})

test("formats show times on the phone's clock, in US English without a slow `Intl` formatter", () => {
  clock.setTimeZone('Asia/Tokyo')
  const toLocaleTimeString = jest.spyOn(Date.prototype, 'toLocaleTimeString')
  expect(['2026-07-04T15:05', '2026-07-04T15:05Z', 'soon'].map((start) => formatScheduleTime(start))).toEqual(['3:05 PM', '12:05 AM', ''])
  expect(toLocaleTimeString).not.toHaveBeenCalled()
  expect(formatScheduleTime('2026-07-04T15:05', 'de')).toBe('15:05')
})

test('of two categories with equally many places that have shows, the one of the first place is dominant', () => {
  clock.set(new Date(2026, 6, 4, 9))
  const place = (id: string, ...categories: string[]): TipboardPoi => ({
    id,
    displayCategories: [{ id: 'fine' }, ...categories.map((category) => ({ id: category, images: [{ src: 'a.png' }] }))],
  })
  // each place counts only for its first main category: "c" for "food", "a" for "shows"
  const index = indexEventsByPoi(['a', 'b', 'c'].map((id) => show(id, id, '2026-07-04T10:00')))
  expect(findEventDominantCategoryId([place('c', 'food', 'shows'), place('a', 'shows'), place('idle', 'shows')], index)).toBe('food')
  expect(findEventDominantCategoryId([place('idle', 'shows')], index)).toBeNull()
})
