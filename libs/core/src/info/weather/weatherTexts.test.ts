import { clock } from '@testing/clock'
import { buildMountainStatusURL } from './buildMountainStatusURL'
import { formatConditionsData } from './formatConditionsData'
import {
  convertEpochToDayAndTimeString,
  determineSplitStrategy,
  get24HourSnowfall,
  getFiveDaySnowfall,
  getHighLowTempString,
  getMountainReportPreview,
  getSnowRangeText,
  getTemperatureString,
  getWindDir,
  getWindSpeedString,
} from './weatherTexts'

const read = (currentConditions: object, more: object = {}) => formatConditionsData({ currentConditions, ...more })
const celsius = (value: unknown) => ({ celsius: value })

test('shows placeholders for values that the service does not send', () => {
  const data = formatConditionsData({ liftsOpen: 0, totalLifts: 4 })
  expect(data.liftsTrailsActivities).toEqual({ liftsInformation: { open: 0, total: 4 }, trailsInformation: {}, activitiesInformation: {} })
  const texts = [
    getTemperatureString(true, data),
    getHighLowTempString(true, data),
    getSnowRangeText(true, data),
    getFiveDaySnowfall(true, data),
  ]
  expect(texts).toEqual(['--', '↑--º ↓--º', '-----', '--'])
  expect(get24HourSnowfall(false, data)).toEqual(['0"|Last 24h', '0"|Next 24h'])
  expect(get24HourSnowfall(false, undefined)).toEqual([])
  for (const reply of [undefined, null, 'none']) expect(getWindDir(formatConditionsData(reply))).toBe('--')
})

test.each([
  [4.567, '4.57'],
  ['12.50', '12.5'],
  [0, '-3 - 3'],
  [undefined, '-3 - 3'],
  [-0.001, '-3 - 3'],
])('shows a temperature of %s as %s', (now, text) => {
  const data = read({ currentTemp: celsius(now), lowTemp: celsius(-3.4), highTemp: celsius('2.5') })
  expect(getTemperatureString(true, data)).toBe(text)
  expect(getHighLowTempString(true, data)).toBe('↑3º ↓-3º')
})

test.each([
  [10, '10.0', '10'],
  [10, 25, '10-25'],
])('shows a snow depth of %s to %s as %s', (min, max, text) => {
  expect(getSnowRangeText(true, read({ avgBaseDepthMin: { cm: min }, avgBaseDepthMax: { cm: max } }))).toBe(text)
})

test('finds wind and report in both fields that may contain them', () => {
  const [wind, windData] = [{ direction: 'NW', kph: 12 }, { direction: 'S' }]
  expect(getWindDir(read({ windData }))).toBe('S')
  const data = read({ wind, windData, snowReport: 'below' }, { snowReport: { report: 'on  top\n' } })
  expect([getWindDir(data), getWindSpeedString(true, data), getMountainReportPreview(data)]).toEqual(['NW', '12', 'on top'])
  expect(getMountainReportPreview(read({ snowReport: `${'a'.repeat(299)} b` }))).toBe(`${'a'.repeat(299)}…`)
  expect(getMountainReportPreview(read({ snowReport: 'a'.repeat(300) }))).toHaveLength(300)
})

test.each([
  ['pipe', '5cm | Last 24h', ['5cm ', 'Last 24h ']],
  ['colon', ' Last 24h : 5cm', ['5cm', 'Last 24h:']],
  ['colon', 'Lifts:open: 5', ['5', 'open:', 'Lifts']],
  ['none', 'a|b:c', ['a|b:c']],
] as const)('with the strategy %s, splits "%s" into %j', (strategy, line, pieces) => {
  expect(determineSplitStrategy(strategy, line)).toEqual(pieces)
})

test('includes the weekday if a time is not today', () => {
  clock.set(new Date(2026, 6, 8, 12))
  const times = [new Date(2026, 6, 8, 9, 5), new Date(2026, 6, 7, 9, 5)].map((date) => convertEpochToDayAndTimeString(date.getTime()))
  expect(times).toEqual([expect.stringMatching(/^09:05/), expect.stringMatching(/^Tuesday.* 09:05/)])
  expect(convertEpochToDayAndTimeString(0)).toBeUndefined()
})

test.each([
  ['https://a/status?v=1', 'https://a/status?v=1&access_token=t&selected=lifts'],
  ['http://a/status?v=1', 'http://a/status?v=1&selected=lifts'],
])('adds the access token to %s only if the URL is secure', (statusUrl, openedUrl) => {
  expect(buildMountainStatusURL(statusUrl, 't', 'lifts')).toBe(openedUrl)
  expect(buildMountainStatusURL(statusUrl)).toBe(statusUrl)
})
