/** A filter for guests. `label` is its key in the state, `displayLabel` its title. `source` marks filters for shows, `parser` is unused. */
export type FilterAxis = { label: string; displayLabel: string } & (
  | { kind: 'categorical'; values: string[] }
  | { kind: 'numeric'; min: number; max: number; unit?: string; parser?: string; source?: 'event' }
  | { kind: 'boolean'; source?: 'event' }
)

export type AxisState =
  | { kind: 'categorical'; label: string; selected: string[] }
  /** null means no limit */
  | { kind: 'numeric'; label: string; value: number | null }
  | { kind: 'boolean'; label: string; value: boolean }

/** The filters that the guest has set, by the label of their axis, in the order of selection. */
export type FilterState = Record<string, AxisState>

/** The labels of the filters for shows. The underscores keep them apart from labels of attributes. */
export const EVENT_AXIS_LABELS = { hasShowsToday: '__hasShowsToday__', nextWithinHours: '__nextWithinHours__' } as const

const eventLabels: string[] = Object.values(EVENT_AXIS_LABELS)

export const isEventAxis = (axis: FilterAxis | AxisState) =>
  ('source' in axis && axis.source === 'event') || eventLabels.includes(axis.label)

function isActive(axis: AxisState): boolean {
  if (axis.kind === 'categorical') return axis.selected.length > 0
  return axis.kind === 'numeric' ? axis.value !== null : axis.value
}

export const countActiveFilters = (state: FilterState) => Object.values(state).filter(isActive).length
