import type { EventWithSchedules } from '@events/EventWithSchedules'
import { clock } from '@testing/clock'
import { chooseHomeEvents } from './chooseHomeEvents'
import { formatStartDate } from './formatStartDate'
import { resolveHeroEvents } from './resolveHeroEvents'

const event = (id: string, start?: string, promoted = false) => ({ id, title: id, promoted, schedules: start ? [{ start }] : undefined })
const late = event('late', '2026-07-04T21:00Z')
const early = event('early', '2026-07-04T09:00Z', true)
const undated = event('undated')
const ids = (events: { id: string }[]) => events.map(({ id }) => id)

test('the home card shows trending events, else promoted ones, else any, sorted by start time', () => {
  const now = new Date('2026-07-04T10:00Z')
  const shown = (events: EventWithSchedules[], trending: EventWithSchedules[]) => ids(chooseHomeEvents(events, trending, now))
  expect(shown([early, undated, late], [undated, late, late])).toEqual(['late', 'undated'])
  expect(shown([early, late], [])).toEqual(['early'])
  expect(shown([undated, late], [])).toEqual(['late', 'undated'])
})

test('the event list highlights promoted events, else trending ones, or a single featured event, depending on the mode', () => {
  const many = Array.from({ length: 8 }, (_, index) => event(`${index}`, undefined, true))
  expect(ids(resolveHeroEvents('promoted', many, [late], [late]))).toEqual(['0', '1', '2', '3', '4', '5'])
  expect(ids(resolveHeroEvents('promoted', [undated], [], [late, undated]))).toEqual(['late', 'undated'])
  expect(ids(resolveHeroEvents('featured', many, [late, undated]))).toEqual(['late'])
})

test.each([
  ['America/Denver', '2026-07-05T01:30:00Z', 'Today, 7:30 pm'],
  ['Asia/Tokyo', '2026-07-05T01:30:00Z', '5 July 2026, 10:30 am'],
  ['Asia/Tokyo', 'soon', ''],
])('in the time zone %s, the start time %s is shown as "%s"', (zone, start, text) => {
  clock.setTimeZone(zone)
  expect(formatStartDate(start, new Date('2026-07-04T12:00:00Z'))).toBe(text)
})
