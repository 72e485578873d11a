import type { WaitTimeColorInterval } from '../records/TipboardConfig'

export const DEFAULT_WAIT_TIME_COLOR_INTERVALS: WaitTimeColorInterval[] = [
  { max: 10, color: '#E1F5EE', textColor: '#085041' },
  { max: 20, color: '#FAEEDA', textColor: '#633806' },
  { color: '#FCEBEB', textColor: '#791F1F' },
]

/** The first interval that includes the wait time, or else the last one. */
export function resolveWaitTimeColor(minutes: number, intervals?: WaitTimeColorInterval[]): { bg: string; text: string } {
  const usedIntervals = intervals?.length ? intervals : DEFAULT_WAIT_TIME_COLOR_INTERVALS
  const { color, textColor = '#FFFFFF' } = usedIntervals.find(({ max }) => max === undefined || minutes <= max) ?? usedIntervals.at(-1)!
  return { bg: color, text: textColor }
}
