import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { getFormattedDateOrToday, getLocalizedDate, getLocalizedTimeFromTimestamp, isDayBeforeMonth } from './localTime'

afterEach(() => jest.restoreAllMocks())

test.each([
  ['America/Denver', false, '9:05 AM', '2026/7/4'],
  ['America/Denver', true, '09:05', '2026/7/4'],
  ['Asia/Tokyo', false, '12:05 AM', '2026/7/5'],
  ['Asia/Tokyo', true, '00:05', '2026/7/5'],
])('formats a time in %s (metric: %s) as %s on %s', (zone, metric, time, date) => {
  clock.setTimeZone(zone)
  phone.region = { metric }
  const moment = Date.parse('2026-07-04T15:05:00Z')
  expect([getLocalizedTimeFromTimestamp(moment), getLocalizedDate(moment)]).toEqual([time, date])
})

test.each([
  ['America/Denver', '2026-07-05T06:00:00Z', 'today'],
  ['America/Denver', '2026-07-05T05:59:59Z', '2026/7/4'],
  ['Asia/Tokyo', '2026-07-04T15:00:00Z', 'today'],
  ['Asia/Tokyo', '2026-07-04T14:59:59Z', '2026/7/4'],
  ['Asia/Tokyo', '2026-07-05T15:00:00Z', '2026/7/6'],
])('in %s, the date of %s is shown as %s', (zone, moment, day) => {
  clock.setTimeZone(zone)
  clock.set('2026-07-05T14:59:00Z')
  expect(getFormattedDateOrToday(Date.parse(moment))).toBe(day)
})

test.each([
  ['en-US', false],
  ['en-GB', true],
  ['de', true],
  ['en-GB-u-ca-islamic', true],
  // writes the date with other digits, so the order is not recognised
  ['ar-EG', false],
])('in %s, the day comes before the month: %s', (language, dayFirst) => {
  const { toLocaleDateString } = Date.prototype
  jest.spyOn(Date.prototype, 'toLocaleDateString').mockImplementation(function (this: Date, _, options) {
    return toLocaleDateString.call(this, language, options)
  })
  expect(isDayBeforeMonth()).toBe(dayFirst)
})
