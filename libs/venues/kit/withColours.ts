import { withZuComponentOverrides } from '@core/index'
import type { ComponentType } from 'react'

/** Returns the component with some colours replaced. It ignores a `zuColour` that a caller passes. */
export const withColours = <Props extends { zuColour?: { default: object } }>(
  Component: ComponentType<Props>,
  own: NonNullable<Props['zuColour']>['default'],
) => withZuComponentOverrides(Component, { zuColour: { default: own } } as Partial<Props>)
