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
  // formatting makes a type of an empty interface, which nobody could extend
  HomeScreenLogo: object
}

/** Components by the name of their slot. An empty value empties the slot. */
export type ComponentTable = { [Slot in keyof ComponentSlots]?: ComponentType<ComponentSlots[Slot]> }

/** With a line for every slot, also an empty one. */
export type WholeComponentTable = { [Slot in keyof ComponentSlots]: ComponentType<ComponentSlots[Slot]> | undefined }
