import { clock } from '@testing/clock'
import { countLeadingDays, generatePaginatedWeeks, getDateObjWithCurrentTime, getFirstValidDateIndex, type VenueDay } from './weekPages'

const dateFrom = (first: string, count: number) => new Date(Date.parse(first) + count * 86_400_000).toISOString().slice(0, 10)

const daysFrom = (first: string, length: number, closed: string[] = []): VenueDay[] =>
  Array.from({ length }, (_, index) => dateFrom(first, index)).map((date) => ({ date, hours: closed.includes(date) ? [] : [{}] }))

// daylight saving time begins or ends in each of them within these days, in the Azores at midnight
const zones = ['America/Denver', 'Atlantic/Azores', 'Europe/Vienna', 'Pacific/Auckland']

test.each(zones)('in the time zone %s, weeks run from Sunday to Saturday, and no day is missing', (zone) => {
  clock.setTimeZone(zone)
  const weeks = generatePaginatedWeeks(daysFrom('2026-03-04', 120))
  expect(weeks.map((week) => week.length)).toEqual(Array(18).fill(7))
  expect(weeks.flat().map(({ date }) => date)).toEqual(Array.from({ length: 126 }, (_, index) => dateFrom('2026-03-01', index)))
  expect(weeks.flat().filter(({ hours }) => hours?.length)).toHaveLength(120)
})

test.each([
  ['no days', '2026-03-01', 0, 0],
  ['two full weeks', '2026-03-01', 14, 2],
  ['a Saturday and a Sunday', '2026-03-07', 2, 2],
])('creates no unnecessary weeks for %s', (_, first, length, pages) => {
  expect(generatePaginatedWeeks(daysFrom(first, length))).toHaveLength(pages)
})

const wednesday = '2026-03-04'
const thisWeek = ['2026-03-04', '2026-03-05', '2026-03-06', '2026-03-07']

test.each([
  ['today', wednesday, 0, [], wednesday],
  ['tomorrow if everything is closed today', wednesday, 0, [wednesday], '2026-03-05'],
  ['the Sunday of the next week', wednesday, 1, [], '2026-03-08'],
  ['today if the week has no open day', wednesday, 0, thisWeek, wednesday],
  ['today in a list from the previous week', '2026-02-26', 1, [], wednesday],
  ['today if a later week in an outdated list has no open day', '2026-03-02', 18, [], wednesday],
  ['the Sunday of the next week in an outdated list', '2026-03-02', 1, [], '2026-03-08'],
])('opening a week selects %s', (_, first, page, closed, chosen) => {
  for (const zone of zones) {
    clock.setTimeZone(zone)
    clock.set(new Date(2026, 2, 4, 23, 30))
    const days = daysFrom(first, 120, closed)
    expect(days[getFirstValidDateIndex(generatePaginatedWeeks(days), countLeadingDays(days), page)]?.date).toBe(chosen)
  }
})

test('combines a date with the current time, and returns undefined for an invalid date', () => {
  clock.set(new Date(2026, 2, 4, 23, 30, 15))
  expect(getDateObjWithCurrentTime('2026-07-01')).toEqual(new Date(2026, 6, 1, 23, 30, 15))
  for (const text of ['', '2026', '2026-07', '2026-07-x']) expect(getDateObjWithCurrentTime(text)).toBeUndefined()
})
