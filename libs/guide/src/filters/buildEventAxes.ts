import type { TipboardPoi } from '../records/TipboardPoi'
import { EVENT_AXIS_LABELS, type FilterAxis } from './FilterAxis'

type EventAxisOptions = {
  nextWithinHoursMax?: number
  labels?: { nextWithinHours?: string; hasShowsToday?: string }
  showNextWithinHours?: boolean
  showHasShowsToday?: boolean
}

/** Returns no filters on a day without shows. */
export function buildEventAxes(
  pois: TipboardPoi[],
  hasShowsToday: (poiId: string) => boolean,
  { nextWithinHoursMax = 12, labels = {}, showNextWithinHours = true, showHasShowsToday = true }: EventAxisOptions = {},
): FilterAxis[] {
  if (!pois.some(({ id }) => hasShowsToday(id))) return []
  const within: FilterAxis = {
    kind: 'numeric',
    label: EVENT_AXIS_LABELS.nextWithinHours,
    displayLabel: labels.nextWithinHours ?? 'Showing in the next',
    min: 0,
    max: nextWithinHoursMax,
    unit: 'h',
    parser: 'integer',
    source: 'event',
  }
  const today: FilterAxis = {
    kind: 'boolean',
    label: EVENT_AXIS_LABELS.hasShowsToday,
    displayLabel: labels.hasShowsToday ?? 'Has shows today',
    source: 'event',
  }
  return [...(showNextWithinHours ? [within] : []), ...(showHasShowsToday ? [today] : [])]
}
