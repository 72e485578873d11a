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

test('what the service does not say is told by signs, not by made-up values', () => {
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
])('a temperature of %s reads %s', (now, text) => {
  const data = read({ currentTemp: celsius(now), lowTemp: celsius(-3.4), highTemp: celsius('2.5') })
  expect(getTemperatureString(true, data)).toBe(text)
  expect(getHighLowTempString(true, data)).toBe('↑3º ↓-3º')
})

test.each([
  [10, '10.0', '10'],
  [10, 25, '10-25'],
])('snow of %s to %s lies %s deep', (min, max, text) => {
  expect(getSnowRangeText(true, read({ avgBaseDepthMin: { cm: min }, avgBaseDepthMax: { cm: max } }))).toBe(text)
})

test('the wind and the report are found in both of their places', () => {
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
] as const)('by %s "%s" tells %j', (strategy, line, pieces) => {
  expect(determineSplitStrategy(strategy, line)).toEqual(pieces)
})

test('a time of another day names the day', () => {
  clock.set(new Date(2026, 6, 8, 12))
  const times = [new Date(2026, 6, 8, 9, 5), new Date(2026, 6, 7, 9, 5)].map((date) => convertEpochToDayAndTimeString(date.getTime()))
  expect(times).toEqual([expect.stringMatching(/^09:05/), expect.stringMatching(/^Tuesday.* 09:05/)])
  expect(convertEpochToDayAndTimeString(0)).toBeUndefined()
})

test.each([
  ['https://a/status?v=1', 'https://a/status?v=1&access_token=t&selected=lifts'],
  ['http://a/status?v=1', 'http://a/status?v=1&selected=lifts'],
])('the page %s is told who the guest is where nobody else can read it', (url, address) => {
  expect(buildMountainStatusURL(url, 't', 'lifts')).toBe(address)
  expect(buildMountainStatusURL(url)).toBe(url)
})
