import { type Decoder, recordOf, text, textOrNumber } from '@core/state/store/decoders'
import { isRecord } from '@core/state/store/isRecord'

/** The service sends numbers or strings. */
type Reading = number | string

type Temperature = { fahrenheit: Reading; celsius: Reading }
type Depth = { in: Reading; cm: Reading }
/** Not converted: a count that the service sends as a string stays one, despite its type. */
type OpenCount = { open?: number; total?: number }

export type SnowReport = {
  report?: string
  /** date string, or timestamp in ms */
  lastUpdate?: string | number
}

/** The weather on a venue's mountain. "--" stands for a missing temperature, depth or wind direction. */
export type ConditionsData = {
  currentConditions: {
    currentTemp: Temperature
    lowTemp: Temperature
    highTemp: Temperature
    windData: { direction: string; kph: Reading; mph: Reading }
    skies: { description: string; icon: string; iconPng: string }
  }
  snowConditions: {
    avgBaseDepthMin: Depth
    avgBaseDepthMax: Depth
    snowFallLast24Hour: Depth
    snowFallNext24Hour: Depth
    last5Days: Depth
    snowReport?: string | SnowReport
  }
  liftsTrailsActivities: { liftsInformation: OpenCount; trailsInformation: OpenCount; activitiesInformation: OpenCount }
}

const temperature: Temperature = { fahrenheit: '--', celsius: '--' }
const depth: Depth = { in: '--', cm: '--' }
const wind = { direction: '--', kph: 0, mph: 0 }
const sky = { description: '', icon: '', iconPng: '' }

const writtenReport = recordOf<SnowReport>({ lastUpdate: textOrNumber }, 'report')
const snowReport: Decoder<string | SnowReport> = (sent) => text(sent) ?? writtenReport(sent)

type Sent = Record<string, unknown>

const fieldOf = (source: unknown, key: string) => (source as Sent | null | undefined)?.[key] ?? undefined

const extractFromPath = (source: unknown, path: string[]) => path.reduce(fieldOf, source)

/** Copies only the fields that `defaults` has. Uses the default if a value is neither a string nor a number. */
function pick<Defaults extends object>(source: unknown, path: string[], defaults: Defaults): Defaults {
  const found = extractFromPath(source, path)
  return Object.fromEntries(Object.entries(defaults).map(([key, value]) => [key, textOrNumber(fieldOf(found, key)) ?? value])) as Defaults
}

export function formatConditionsData(reply: unknown): ConditionsData {
  const inCurrentConditions = (name: string) => ['currentConditions', name]
  const count = (name: string) => textOrNumber(fieldOf(reply, name)) as number | undefined
  return {
    currentConditions: {
      currentTemp: pick(reply, inCurrentConditions('currentTemp'), temperature),
      lowTemp: pick(reply, inCurrentConditions('lowTemp'), temperature),
      highTemp: pick(reply, inCurrentConditions('highTemp'), temperature),
      windData: pick(reply, inCurrentConditions(extractFromPath(reply, inCurrentConditions('wind')) ? 'wind' : 'windData'), wind),
      skies: pick(reply, inCurrentConditions('skies'), sky),
    },
    snowConditions: {
      avgBaseDepthMin: pick(reply, inCurrentConditions('avgBaseDepthMin'), depth),
      avgBaseDepthMax: pick(reply, inCurrentConditions('avgBaseDepthMax'), depth),
      snowFallLast24Hour: pick(reply, ['recentSnowFall', '24hours', 'max'], depth),
      snowFallNext24Hour: pick(reply, ['oneDayForecast', 'snowFall'], depth),
      last5Days: pick(reply, ['recentSnowFall', 'last5days', 'max'], depth),
      snowReport: snowReport(fieldOf(reply, 'snowReport') ?? extractFromPath(reply, inCurrentConditions('snowReport'))),
    },
    liftsTrailsActivities: {
      liftsInformation: { open: count('liftsOpen'), total: count('totalLifts') },
      trailsInformation: { open: count('trailsOpen'), total: count('totalTrails') },
      activitiesInformation: { open: count('activitiesOpen'), total: count('totalActivities') },
    },
  }
}

/** Whether `value` has all fields of the pattern, with a string or number wherever the pattern has one. */
function matches(pattern: unknown, value: unknown): boolean {
  if (isRecord(pattern)) return isRecord(value) && Object.keys(pattern).every((key) => matches(pattern[key], value[key]))
  return pattern === undefined || textOrNumber(value) !== undefined
}

const withReport = recordOf<ConditionsData>({ snowConditions: recordOf({ snowReport }) })

/** Validates persisted conditions. Drops incomplete ones as a whole, because the app requests new ones at each start. */
export const storedConditions: Decoder<ConditionsData> = (stored) =>
  matches(formatConditionsData(undefined), stored) ? withReport(stored) : undefined
