import { attributeValueLabel } from '@events/attributeValueLabel'
import type { TipboardAttribute, TipboardPoi } from '../records/TipboardPoi'
import type { FilterContext } from './applyFilters'
import { type AxisState, EVENT_AXIS_LABELS, type FilterState } from './FilterAxis'
import { childHeightCanRide, isAdultRequiredLabel, isRiderHeightLabel, parseAdultRequiredValue, parseHeightValue } from './riderRules'
import { valuesOf } from './valuesOf'

/** The height that the guest has selected; null if there is none. If the venue has several height filters, the one that was set first. */
function readRiderHeightFromState(state: FilterState): number | null {
  const heights = Object.values(state).map((axis) => (axis.kind === 'numeric' && isRiderHeightLabel(axis.label) ? axis.value : null))
  return heights.find((height) => height !== null) ?? null
}

function passesLimit(attribute: TipboardAttribute, limit: number): boolean {
  const text = attributeValueLabel(attribute)
  if (isRiderHeightLabel(attribute.label ?? '')) return childHeightCanRide(limit, parseHeightValue(text))
  const [number] = text.match(/\d+/) ?? []
  return !number || Number(number) <= limit
}

/**
 * "Yes" keeps places where a child of the selected height needs an adult, "No" places where they do not. Places without such a rule always
 * pass. Without a selected height, or with both "Yes" and "No" selected, all places pass.
 */
function passesAdultRule(attribute: TipboardAttribute | undefined, selected: string[], state: FilterState): boolean {
  if (new Set(selected).size !== 1) return true
  const height = readRiderHeightFromState(state)
  const { adultRequiredRangeCm: range } = parseAdultRequiredValue(attribute && attributeValueLabel(attribute))
  if (height === null || !range) return true
  const needsAdult = height >= range[0] && height <= range[1]
  return selected.includes(needsAdult ? 'Yes' : 'No')
}

function passesShows({ id }: TipboardPoi, axis: AxisState, { poiHasEventsToday, poiHasEventWithin }: FilterContext): boolean {
  if (axis.label === EVENT_AXIS_LABELS.hasShowsToday) {
    return !(axis.kind === 'boolean' && axis.value) || (poiHasEventsToday?.(id) ?? false)
  }
  return axis.kind !== 'numeric' || axis.value === null || (poiHasEventWithin?.(id, axis.value) ?? false)
}

export function poiPassesAxis(poi: TipboardPoi, axis: AxisState, context: FilterContext): boolean {
  const { label } = axis
  if (label === EVENT_AXIS_LABELS.hasShowsToday || label === EVENT_AXIS_LABELS.nextWithinHours) return passesShows(poi, axis, context)

  const matching = (poi.attributes ?? []).filter((attribute) => attribute.label?.trim() === label)
  if (axis.kind === 'boolean') return !axis.value || matching.length > 0
  if (axis.kind === 'numeric') return axis.value === null || !matching[0] || passesLimit(matching[0], axis.value)
  const { selected } = axis
  if (isAdultRequiredLabel(label)) return passesAdultRule(matching[0], selected, context.filterState)
  return !selected.length || matching.some((attribute) => valuesOf(attribute).some((value) => selected.includes(value)))
}
