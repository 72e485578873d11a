import { type ColourKey, type ComponentColourTable, withZuComponentOverrides } from '@core/index'
import type { ComponentType } from 'react'

/** The component with some colours of the brand's own, whatever a caller passes. */
export function recoloured<Part extends string, Props extends { zuColour?: ComponentColourTable<Part> }>(
  Component: ComponentType<Props>,
  { default: colours }: { default: Record<Part, ColourKey> },
  own: Partial<Record<Part, ColourKey>>,
) {
  return withZuComponentOverrides(Component, { zuColour: { default: { ...colours, ...own } } } as Partial<Props>)
}
