import { isDateToday } from '@core/state/time/localTime'
import type { ConditionsData } from './formatConditionsData'

type Data = ConditionsData | undefined

const isGiven = (value: unknown) => value !== undefined && value !== null && value !== '--'

/** Rounds halves up, also below zero. */
const round = (value: number | string) => String(Math.round(Number(value)) + 0)

/** Returns "4.57" for 4.567, "12.5" for "12.50", and "0" for anything that is not a number. */
export function formatTwoDecimalPlaces(value?: number | string | null): string {
  const number = Number.parseFloat(String(value ?? 0))
  return Number.isNaN(number) ? '0' : String(Number(number.toFixed(2)) + 0)
}

const temperatureUnit = (isCelsius: boolean) => (isCelsius ? 'celsius' : 'fahrenheit')

function rangeOf(isCelsius: boolean, data: Data) {
  const unit = temperatureUnit(isCelsius)
  const low = data?.currentConditions.lowTemp[unit]
  const high = data?.currentConditions.highTemp[unit]
  return isGiven(low) && isGiven(high) ? { low: round(low!), high: round(high!) } : undefined
}

/** The current temperature, or the day's range if the current one is missing or 0. */
export function getTemperatureString(isCelsius: boolean, data: Data): string {
  const now = formatTwoDecimalPlaces(data?.currentConditions.currentTemp[temperatureUnit(isCelsius)])
  if (now !== '0') return now
  const range = rangeOf(isCelsius, data)
  return range ? `${range.low} - ${range.high}` : '--'
}

export function getHighLowTempString(isCelsius: boolean, data: Data): string {
  const { low, high } = rangeOf(isCelsius, data) ?? { low: '--', high: '--' }
  return `↑${high}º ↓${low}º`
}

const lengthUnit = (usesMetric: boolean) => (usesMetric ? 'cm' : 'in')

export function getSnowRangeText(usesMetric: boolean, data: Data): string {
  const unit = lengthUnit(usesMetric)
  const min = data?.snowConditions.avgBaseDepthMin[unit] ?? '0'
  const max = data?.snowConditions.avgBaseDepthMax[unit] ?? '0'
  return Number(min) === Number(max) ? String(min) : `${min}-${max}`
}

export type SplitStrategy = 'pipe' | 'colon' | 'none'

/** Splits a line into its value and label: "5cm|Last 24h" with "pipe", or "Last 24h: 5cm" with "colon". */
export function determineSplitStrategy(strategy: SplitStrategy, line: string): string[] {
  if (strategy === 'pipe') return line.split('|').map((piece) => `${piece.trim()} `)
  if (strategy !== 'colon') return [line]
  const [value = '', name = '', ...others] = line.split(':').reverse()
  return [value.trim(), `${name.trim()}:`, ...others]
}

/** Returns lines that `determineSplitStrategy` splits with "pipe". */
export function get24HourSnowfall(usesMetric: boolean, data: Data): string[] {
  if (!data) return []
  const { snowFallLast24Hour, snowFallNext24Hour } = data.snowConditions
  const unit = lengthUnit(usesMetric)
  const line = (fallen: number | string, name: string) => `${isGiven(fallen) ? fallen : 0}${usesMetric ? 'cm' : '"'}|${name}`
  return [line(snowFallLast24Hour[unit], 'Last 24h'), line(snowFallNext24Hour[unit], 'Next 24h')]
}

export const getFiveDaySnowfall = (usesMetric: boolean, data: Data): string =>
  String(data?.snowConditions.last5Days[lengthUnit(usesMetric)] ?? '0')

export const getWindSpeedString = (usesMetric: boolean, data: Data): string =>
  formatTwoDecimalPlaces(data?.currentConditions.windData[usesMetric ? 'kph' : 'mph'])

export const getWindDir = (data: Data): string => data?.currentConditions.windData.direction || ''

export function getMountainReport(data: Data): string {
  const report = data?.snowConditions.snowReport
  return (typeof report === 'string' ? report : report?.report) ?? ''
}

/** Puts the text on one line. If it is too long, cuts it off and adds "…". */
export function truncateWithEllipsis(text: string, max: number): string {
  const line = text.replace(/\s+/g, ' ').trim()
  return line.length <= max ? line : `${line.slice(0, max).trimEnd()}…`
}

export const getMountainReportPreview = (data: Data, max = 300): string => truncateWithEllipsis(getMountainReport(data), max)

/** This and the next function use the phone's time zone, and return undefined without a time. */
export const convertEpochToTimeString = (time?: number): string | undefined =>
  time ? new Date(time).toLocaleTimeString(undefined, { hour: '2-digit', minute: '2-digit' }) : undefined

export const convertEpochToDayAndTimeString = (time?: number, now?: number): string | undefined =>
  time && !isDateToday(time, now)
    ? new Date(time).toLocaleString(undefined, { weekday: 'long', hour: '2-digit', minute: '2-digit' })
    : convertEpochToTimeString(time)
