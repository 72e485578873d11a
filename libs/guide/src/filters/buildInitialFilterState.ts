import type { AxisState, FilterAxis, FilterState } from './FilterAxis'

/** By the label of the axis: a list of values, a limit, or true. */
export type InitialFilters = Record<string, unknown>

function stateOf(axis: FilterAxis, wanted: unknown): AxisState | undefined {
  const { kind, label } = axis
  if (kind === 'categorical') {
    const selected = Array.isArray(wanted) ? wanted.filter((value) => axis.values.includes(value)) : []
    return selected.length ? { kind, label, selected } : undefined
  }
  if (kind === 'boolean') return wanted === true ? { kind, label, value: true } : undefined
  if (typeof wanted !== 'number' || !Number.isFinite(wanted)) return undefined
  return { kind, label, value: Math.min(axis.max, Math.max(axis.min, wanted)) }
}

/** Creates the state for filters from a host or link, without values that no axis has. */
export function buildInitialFilterState(axes: FilterAxis[], wanted: InitialFilters): FilterState {
  const state: FilterState = {}
  for (const [label, value] of Object.entries(wanted)) {
    const axis = axes.find((one) => one.label === label)
    const entry = axis && stateOf(axis, value)
    if (entry) state[label] = entry
  }
  return state
}
