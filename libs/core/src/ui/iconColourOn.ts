import { contrast, firstReadableColour } from '@widgets/contrast'

/** Returns the first colour with enough contrast for an icon on this background, else white or black. */
export const iconColourOn = (surface: string, ...colours: string[]): string => firstReadableColour(surface, 3, colours)

/** Returns the first colour with enough contrast for text on this background, else white or black. */
export const textColourOn = (surface: string, ...colours: string[]): string => firstReadableColour(surface, 4.5, colours)

/** Whether text on this background has to be light. */
export const isDarkSurface = (surface: string): boolean => contrast(surface, '#FFFFFF') > contrast(surface, '#000000')
