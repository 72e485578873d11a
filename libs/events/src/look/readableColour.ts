import { firstReadableColour } from '@widgets/contrast'

/** The first of these colours that can be made out on a fill. Texts want a contrast of 4.5; with 3 brands keep the pairs they chose. */
export const readableColour = (surface: string, ...colours: string[]): string => firstReadableColour(surface, 3, colours)
