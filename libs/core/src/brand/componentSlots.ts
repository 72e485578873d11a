import type { ComponentType } from 'react'

/**
 * The places that a brand may fill with components of its own, each with the props that it is drawn with. A capability adds its
 * places beside the components that stand in them:
 *
 *     declare module '@core/brand/componentSlots' {
 *       interface ComponentSlots {
 *         VenueRow: VenueRowProps
 *       }
 *     }
 */
export interface ComponentSlots {
  // These components are still to come. Whoever brings one takes its line along.
  EmptyPlan: never
  PlanItemBrowser: never
  PlanListItem: never
  PlanScreen: object
}

/** Components by the name of their slot. An empty value empties the slot. */
export type ComponentTable = { [Slot in keyof ComponentSlots]?: ComponentType<ComponentSlots[Slot]> }

/** With a line for every slot, also an empty one. */
export type WholeComponentTable = { [Slot in keyof ComponentSlots]: ComponentType<ComponentSlots[Slot]> | undefined }
