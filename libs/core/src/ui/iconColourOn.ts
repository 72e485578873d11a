import { contrast, firstReadableColour } from '@widgets/contrast'

/** The first of these colours in which an icon can be made out on its ground; white or black where none will do. */
export const iconColourOn = (surface: string, ...colours: string[]): string => firstReadableColour(surface, 3, colours)

/** The first of these colours in which a text can be read there. */
export const textColourOn = (surface: string, ...colours: string[]): string => firstReadableColour(surface, 4.5, colours)

/** Whether texts on it have to be light. */
export const isDarkSurface = (surface: string): boolean => contrast(surface, '#FFFFFF') > contrast(surface, '#000000')
