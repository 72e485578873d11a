import type { ComponentType } from 'react'

/**
 * The components that a brand may replace, with their props. Features declare their slots next to the core's components:
 *
 *     declare module '@core/brand/componentSlots' {
 *       interface ComponentSlots {
 *         VenueRow: VenueRowProps
 *       }
 *     }
 */
export interface ComponentSlots {
  // one member is necessary: the formatter converts an empty interface to a type, which cannot be extended
  HomeScreenLogo: object
}

/** Components by slot name. A value of undefined leaves the slot empty. */
export type ComponentTable = { [Slot in keyof ComponentSlots]?: ComponentType<ComponentSlots[Slot]> }

/** Has an entry for every slot, even if it is empty. */
export type WholeComponentTable = { [Slot in keyof ComponentSlots]: ComponentType<ComponentSlots[Slot]> | undefined }
