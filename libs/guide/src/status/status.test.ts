import type { WaitTimeColorInterval } from '../records/TipboardConfig'
import { resolvePoiStatus } from './resolvePoiStatus'
import { shouldShowWaitTimes } from './shouldShowWaitTimes'
import { resolveWaitTimeColor } from './waitTimeColours'

const statusOf = (value?: object) => resolvePoiStatus({ id: 'wheel', extensions: [{ id: 'internalLegacyCurrentStatus', value }] })

test.each([
  [{ operationalStatus: 'open' }, 'Open green'],
  [{ OperationalStatus: 'OPEN', waitTime: '15' }, 'Open green'],
  [{ operationalStatus: 'OPEN', waitTime: 0 }, 'Now green #E1F5EE'],
  [{ operationalStatus: 'OPEN', waitTime: 20 }, '20 min amber #FAEEDA'],
  [{ operationalStatus: 'OPEN', waitTime: 20.5 }, '20.5 min red #FCEBEB'],
  [{ operationalStatus: 'HOLD', waitTime: 12 }, '12 min amber #FAEEDA'],
  [{ operationalStatus: '5 minutes' }, 'Hold amber'],
  [{ operationalStatus: 'TEMPORARILY_CLOSED', waitTime: 30 }, 'Closed gray'],
  [{ operationalStatus: 'gone fishing' }, 'Closed gray'],
  [{}, 'Closed gray'],
])('the live data %j is shown as %s', (value, expected) => {
  const { label, color, pillColor } = statusOf(value)!
  expect([label, color, pillColor?.bg].join(' ').trim()).toBe(expected)
})

test('a place without live data has no status', () => {
  expect(statusOf()).toBeNull()
  expect(resolvePoiStatus({ id: 'wheel' })).toBeNull()
})

test.each<[string, number, WaitTimeColorInterval[], object]>([
  [
    'the first interval that includes it',
    8,
    [
      { max: 30, color: 'a', textColor: 'b' },
      { max: 10, color: 'c' },
    ],
    { bg: 'a', text: 'b' },
  ],
  [
    'the last interval if none includes it',
    40,
    [
      { max: 5, color: 'a' },
      { max: 15, color: 'c' },
    ],
    { bg: 'c', text: '#FFFFFF' },
  ],
  ['the default intervals if the venue has none', 8, [], { bg: '#E1F5EE', text: '#085041' }],
])('a wait time has the colours of %s', (_, minutes, intervals, colours) => {
  expect(resolveWaitTimeColor(minutes, intervals)).toEqual(colours)
})

test('by default, wait times are shown only to guests in the venue', () => {
  expect((['never', 'always', 'in-venue', undefined] as const).map((visibility) => shouldShowWaitTimes(visibility, 'unknown'))).toEqual([
    false,
    true,
    false,
    false,
  ])
  expect(shouldShowWaitTimes('never', 'in-venue')).toBe(false)
  expect(shouldShowWaitTimes(undefined, 'in-venue')).toBe(true)
})
