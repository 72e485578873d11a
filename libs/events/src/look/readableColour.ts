import { firstReadableColour } from '@widgets/contrast'

/**
 * The first of the colours that is readable on the surface, or else white or black. Text should have a contrast of 4.5, but 3 keeps the
 * colour pairs that brands chose.
 */
export const readableColour = (surface: string, ...colours: string[]): string => firstReadableColour(surface, 3, colours)
