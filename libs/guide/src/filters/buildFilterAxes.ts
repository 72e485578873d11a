import type { FilterConfig } from '../records/TipboardConfig'
import type { TipboardPoi } from '../records/TipboardPoi'
import type { FilterAxis } from './FilterAxis'
import { isAdultRequiredLabel } from './riderRules'
import { valuesOf } from './valuesOf'

/** The attribute labels of these places, in the order of their first use, each with its values. */
function collectLabels(pois: TipboardPoi[]): Map<string, Set<string>> {
  const labels = new Map<string, Set<string>>()
  for (const { attributes = [] } of pois) {
    for (const attribute of attributes) {
      const label = attribute.label?.trim()
      if (!label) continue
      const values = labels.get(label) ?? new Set()
      labels.set(label, values)
      for (const value of valuesOf(attribute)) values.add(value)
    }
  }
  return labels
}

function offeredLabels(labels: string[], { show, include, exclude = [] }: FilterConfig): string[] {
  if (show === 'configured' && include) return include.filter((label) => labels.includes(label))
  return labels.filter((label) => !exclude.includes(label))
}

/** The filters for the attributes of these places, according to the venue's settings. */
export function buildFilterAxes(pois: TipboardPoi[], config: FilterConfig = {}): FilterAxis[] {
  const { show, numeric = [], boolean = [], labels = {}, order = [] } = config
  if (show === 'none') return []
  const collected = collectLabels(pois)

  const axes = offeredLabels([...collected.keys()], config).map((label): FilterAxis => {
    const name = { label, displayLabel: labels[label] ?? label }
    if (isAdultRequiredLabel(label)) return { ...name, kind: 'categorical', values: ['Yes', 'No'] }
    const range = numeric.find((axis) => axis.label === label)
    if (range) return { min: 0, ...range, displayLabel: range.displayLabel ?? name.displayLabel, kind: 'numeric' }
    if (boolean.includes(label)) return { ...name, kind: 'boolean' }
    return { ...name, kind: 'categorical', values: [...collected.get(label)!].sort() }
  })
  const rankOf = ({ label }: FilterAxis) => (order.includes(label) ? order.indexOf(label) : order.length)
  return axes.sort((a, b) => rankOf(a) - rankOf(b))
}
