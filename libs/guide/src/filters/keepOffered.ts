import { buildInitialFilterState } from './buildInitialFilterState'
import type { AxisState, FilterAxis, FilterState } from './FilterAxis'

const wantedOf = (axis: AxisState) => (axis.kind === 'categorical' ? axis.selected : axis.value)

/** The guest's choices without those that the axes do not have: what he cannot see he could not take back. */
export const keepOffered = (axes: FilterAxis[], state: FilterState): FilterState =>
  buildInitialFilterState(axes, Object.fromEntries(Object.entries(state).map(([label, axis]) => [label, wantedOf(axis)])))
