import { clock } from '@testing/clock'
import { buildIcsForEvent } from './buildIcsForEvent'
import { buildGoogleCalendarUrl, buildOutlookComUrl } from './webCalendars'

const timed = { start: '2026-03-10T09:30:00+10:00', end: '2026-03-10T11:00:00+10:00' }
const allDay = { start: '2026-12-31T00:00:00+10:00', isFullDay: true }
const wholeNewYear = { start: '2027-01-01T00:00:00+10:00', end: '2027-01-02T00:00:00+10:00', isFullDay: true }
const linesOf = (text: string, ...names: string[]) => text.split('\r\n').filter((line) => names.some((name) => line.startsWith(name)))

beforeEach(() => clock.set('2026-03-01T12:00Z'))

test.each([
  ['the times of a showing in UTC', timed, ['DTSTART:20260309T233000Z', 'DTEND:20260310T010000Z']],
  ['the date of an all-day showing in venue time', allDay, ['DTSTART;VALUE=DATE:20261231', 'DTEND;VALUE=DATE:20270101']],
  ['one day for an all-day showing that ends at midnight', wholeNewYear, ['DTSTART;VALUE=DATE:20270101', 'DTEND;VALUE=DATE:20270102']],
  ['two whole days', { ...wholeNewYear, end: '2027-01-02T18:00:00+10:00' }, ['DTSTART;VALUE=DATE:20270101', 'DTEND;VALUE=DATE:20270103']],
  ['the start in place of an invalid end', { ...timed, end: 'late' }, ['DTSTART:20260309T233000Z', 'DTEND:20260309T233000Z']],
  ['no entry for a showing with an invalid start', { start: 'soon' }, []],
])('a calendar file has %s', (_, schedule, times) => {
  expect(linesOf(buildIcsForEvent({ id: 'parade', schedules: [schedule] }), 'DT').filter((line) => !line.startsWith('DTSTAMP'))).toEqual(
    times,
  )
})

test('event texts cannot add lines to the calendar file', () => {
  const text = buildIcsForEvent(
    { id: 'parade\r\nX:1', title: 'Lights, camera; \\o/', description: 'One\r\ntwo\rEND:VEVENT' },
    { location: 'Gate\u0000', url: 'https://example.com/a\nATTENDEE:x' },
  )
  // the header, one entry and the last line
  expect(text.split('\r\n')).toHaveLength(5 + 8 + 1)
  expect(linesOf(text, 'SUMMARY', 'DESCRIPTION')).toEqual(['SUMMARY:Lights\\, camera\\; \\\\o/', 'DESCRIPTION:One\\ntwo END:VEVENT'])
  expect(text.replaceAll('\r\n', '')).not.toMatch(/\p{Cc}/u)
})

test('links to web calendars have the next showing to start, or the first if there is none', () => {
  const event = {
    id: 'parade',
    title: 'Evening Parade',
    schedules: [{ start: 'soon' }, { ...timed, start: '2026-02-01T10:00Z', end: '2026-02-01T11:00Z' }, timed],
  }
  const query = (url?: string) => Object.fromEntries(new URL(url!).searchParams)
  expect(query(buildGoogleCalendarUrl(event))).toEqual({
    action: 'TEMPLATE',
    text: 'Evening Parade',
    dates: '20260309T233000Z/20260310T010000Z',
  })
  expect(query(buildOutlookComUrl(event, { location: 'Gate' }))).toMatchObject({ startdt: '2026-03-09T23:30:00.000Z', location: 'Gate' })
  // the date in UTC, which is a day earlier than at the venue
  expect(query(buildGoogleCalendarUrl({ ...event, schedules: [allDay] })).dates).toBe('20261230/20261230')

  clock.set('2026-04-01T12:00Z')
  expect(query(buildGoogleCalendarUrl(event)).dates).toBe('20260201T100000Z/20260201T110000Z')
  expect(buildGoogleCalendarUrl({ id: 'hunt' })).toBeUndefined()
})
