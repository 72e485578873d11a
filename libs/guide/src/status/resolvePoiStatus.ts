import type { WaitTimeColorInterval } from '../records/TipboardConfig'
import type { TipboardPoi } from '../records/TipboardPoi'
import { resolveWaitTimeColor } from './waitTimeColours'

export type PoiStatus = {
  status: 'OPEN' | 'HOLD' | 'TEMPORARILY_CLOSED' | 'CLOSED'
  /** only for open places */
  waitMinutes?: number
  label: string
  color: 'green' | 'amber' | 'red' | 'gray'
  /** set for every wait time, and used instead of `color` */
  pillColor?: { bg: string; text: string }
}

const withoutWait: Record<PoiStatus['status'], PoiStatus> = {
  OPEN: { status: 'OPEN', label: 'Open', color: 'green' },
  HOLD: { status: 'HOLD', label: 'Hold', color: 'amber' },
  TEMPORARILY_CLOSED: { status: 'TEMPORARILY_CLOSED', label: 'Closed', color: 'gray' },
  CLOSED: { status: 'CLOSED', label: 'Closed', color: 'gray' },
}

type LiveStatus = { operationalStatus?: unknown; OperationalStatus?: unknown; waitTime?: unknown }

export function readLiveStatus({ extensions }: TipboardPoi): LiveStatus | undefined {
  const value = extensions?.find(({ id }) => id === 'internalLegacyCurrentStatus')?.value
  return value && typeof value === 'object' ? value : undefined
}

/** The operator's status, in upper case. */
export function readOperationalStatus({ operationalStatus, OperationalStatus }: LiveStatus): string {
  const word = operationalStatus ?? OperationalStatus
  return typeof word === 'string' ? word.toUpperCase() : ''
}

function normaliseStatus(word: string): PoiStatus['status'] {
  if (word === 'OPEN' || word === 'TEMPORARILY_CLOSED') return word
  // a status such as "5 minutes" means a delay
  return word === 'HOLD' || word === 'DELAYED' || word.includes('MINUTES') ? 'HOLD' : 'CLOSED'
}

export const formatWaitLabel = (minutes: number) => (minutes <= 0 ? 'Now' : `${minutes} min`)

function colorForWaitMinutes(minutes: number): PoiStatus['color'] {
  if (minutes <= 10) return 'green'
  return minutes <= 20 ? 'amber' : 'red'
}

/** Null for a place without live data. "On hold" with a wait time counts as open, because the queue still moves. */
export function resolvePoiStatus(
  poi: TipboardPoi,
  { colorIntervals }: { colorIntervals?: WaitTimeColorInterval[] } = {},
): PoiStatus | null {
  const live = readLiveStatus(poi)
  if (!live) return null
  const status = normaliseStatus(readOperationalStatus(live))
  const { waitTime } = live
  if (typeof waitTime !== 'number' || status === 'CLOSED' || status === 'TEMPORARILY_CLOSED') return withoutWait[status]
  return {
    status: 'OPEN',
    waitMinutes: waitTime,
    label: formatWaitLabel(waitTime),
    color: colorForWaitMinutes(waitTime),
    pillColor: resolveWaitTimeColor(waitTime, colorIntervals),
  }
}
