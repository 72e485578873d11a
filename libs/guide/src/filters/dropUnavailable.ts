import { buildInitialFilterState } from './buildInitialFilterState'
import type { AxisState, FilterAxis, FilterState } from './FilterAxis'

const wantedOf = (axis: AxisState) => (axis.kind === 'categorical' ? axis.selected : axis.value)

/** Removes choices that the axes do not have: the guest could neither see nor undo them. */
export const dropUnavailable = (axes: FilterAxis[], state: FilterState): FilterState =>
  buildInitialFilterState(axes, Object.fromEntries(Object.entries(state).map(([label, axis]) => [label, wantedOf(axis)])))
