import { isVenueScheduleActive } from './venueSchedule'

/** Checks the first and last second of a period, and the seconds before and after it. */
test.each([
  // west and east of UTC, and a zone with an offset of half an hour
  ['America/Denver', '2026-07-04T18:00:00', '2026-07-04T23:59:59', '2026-07-05T00:00:00Z', '2026-07-05T05:59:59Z'],
  ['Australia/Brisbane', '2026-07-04T18:00:00', '2026-07-05T18:00', '2026-07-04T08:00:00Z', '2026-07-05T08:00:00Z'],
  ['Asia/Kolkata', '2026-07-04', '2026-07-05', '2026-07-03T18:30:00Z', '2026-07-04T18:30:00Z'],
  // the start and the end of daylight saving time
  ['Europe/Vienna', '2026-03-29T01:30:00', '2026-03-29T03:30:00', '2026-03-29T00:30:00Z', '2026-03-29T01:30:00Z'],
  ['America/Denver', '2026-03-08T00:00:00', '2026-03-08T23:59:59', '2026-03-08T07:00:00Z', '2026-03-09T05:59:59Z'],
  ['Europe/Vienna', '2026-10-25T02:30:00', '2026-10-25T02:30:00', '2026-10-25T00:30:00Z', '2026-10-25T01:30:00Z'],
  ['America/Denver', '2026-11-01T01:30:00', '2026-11-01T01:30:00', '2026-11-01T07:30:00Z', '2026-11-01T08:30:00Z'],
  // unknown zone: parsed with `Date.parse`
  ['Nowhere/Land', '2026-07-04T18:00:00Z', '2026-07-04T20:00:00Z', '2026-07-04T18:00:00Z', '2026-07-04T20:00:00Z'],
  [undefined, '2026-07-04T18:00:00Z', '2026-07-04T20:00:00Z', '2026-07-04T18:00:00Z', '2026-07-04T20:00:00Z'],
])('in %s, a period from %s to %s lasts from %s to %s', (timeZone, start_date, end_date, first, last) => {
  const isOpen = (time: string, offsetMs = 0) => isVenueScheduleActive({ start_date, end_date }, timeZone, Date.parse(time) + offsetMs)
  expect([isOpen(first, -1000), isOpen(first), isOpen(last), isOpen(last, 1000)]).toEqual([false, true, true, false])
})

test.each([undefined, { start_date: '2020-01-01T00:00:00' }, { start_date: '2020-01-01T00:00:00', end_date: 'for ever' }])(
  '%j is never open',
  (period) => {
    expect(isVenueScheduleActive(period, 'Europe/Vienna')).toBe(false)
  },
)
