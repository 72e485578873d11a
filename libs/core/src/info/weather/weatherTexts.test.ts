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

const formatReply = (currentConditions: object, otherFields: object = {}) => formatConditionsData({ currentConditions, ...otherFields })
const celsius = (value: unknown) => ({ celsius: value })

// the units of the functions below
const isCelsius = true
const usesMetric = true

test('shows placeholders for values that the service does not send', () => {
  const data = formatConditionsData({ liftsOpen: 0, totalLifts: 4 })
  expect(data.liftsTrailsActivities).toEqual({ liftsInformation: { open: 0, total: 4 }, trailsInformation: {}, activitiesInformation: {} })
  // the snow depth is a range from "--" to "--"
  const texts = [
    getTemperatureString(isCelsius, data),
    getHighLowTempString(isCelsius, data),
    getSnowRangeText(usesMetric, data),
    getFiveDaySnowfall(usesMetric, data),
  ]
  expect(texts).toEqual(['--', '↑--º ↓--º', '-----', '--'])
  expect(get24HourSnowfall(!usesMetric, data)).toEqual(['0"|Last 24h', '0"|Next 24h'])
  expect(get24HourSnowfall(!usesMetric, undefined)).toEqual([])
  for (const reply of [undefined, null, 'none']) expect(getWindDir(formatConditionsData(reply))).toBe('--')
})

const withRange = (currentTemp: unknown) =>
  formatReply({ currentTemp: celsius(currentTemp), lowTemp: celsius(-3.4), highTemp: celsius('2.5') })

test.each([
  [4.567, '4.57'],
  ['12.50', '12.5'],
])('rounds the current temperature %s to at most two decimal places: %s', (currentTemp, text) => {
  expect(getTemperatureString(isCelsius, withRange(currentTemp))).toBe(text)
})

test.each([0, -0.001, undefined])("shows the day's range if the current temperature is missing or rounds to 0: %s", (currentTemp) => {
  expect(getTemperatureString(isCelsius, withRange(currentTemp))).toBe('-3 - 3')
})

test('rounds the highest and lowest temperature to whole degrees', () => {
  expect(getHighLowTempString(isCelsius, withRange(20))).toBe('↑3º ↓-3º')
})

test.each([
  [10, '10.0', '10'],
  [10, 25, '10-25'],
])('shows a snow depth of %s to %s as %s', (min, max, text) => {
  expect(getSnowRangeText(usesMetric, formatReply({ avgBaseDepthMin: { cm: min }, avgBaseDepthMax: { cm: max } }))).toBe(text)
})

test('prefers `wind` to `windData`', () => {
  const [wind, windData] = [{ direction: 'NW', kph: 12 }, { direction: 'S' }]
  expect(getWindDir(formatReply({ windData }))).toBe('S')
  const data = formatReply({ wind, windData })
  expect([getWindDir(data), getWindSpeedString(usesMetric, data)]).toEqual(['NW', '12'])
})

test('prefers the snow report outside the current conditions', () => {
  const data = formatReply({ snowReport: 'inside' }, { snowReport: { report: 'outside' } })
  expect(getMountainReportPreview(data)).toBe('outside')
})

test('shows the snow report on one line, with at most 300 characters', () => {
  expect(getMountainReportPreview(formatReply({ snowReport: 'Soft  and\nfresh\n' }))).toBe('Soft and fresh')
  expect(getMountainReportPreview(formatReply({ snowReport: `${'a'.repeat(299)} b` }))).toBe(`${'a'.repeat(299)}…`)
  expect(getMountainReportPreview(formatReply({ snowReport: 'a'.repeat(300) }))).toHaveLength(300)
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
