import { withZuComponentOverrides } from '@core/index'
import type { ComponentType } from 'react'

/** The component with some colours of the brand's own, whatever a caller passes. */
export const recoloured = <Props extends { zuColour?: { default: object } }>(
  Component: ComponentType<Props>,
  own: NonNullable<Props['zuColour']>['default'],
) => withZuComponentOverrides(Component, { zuColour: { default: own } } as Partial<Props>)
