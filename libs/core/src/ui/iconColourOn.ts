import { contrast, firstReadableOn } from '@widgets/contrast'

/** The first of these colours in which an icon can be made out on its ground; white or black where none will do. */
export const iconColourOn = (ground: string, ...colours: string[]): string => firstReadableOn(ground, 3, colours)

/** The first of these colours in which a text can be read there. */
export const textColourOn = (ground: string, ...colours: string[]): string => firstReadableOn(ground, 4.5, colours)

/** Whether texts on it have to be light. */
export const isDarkGround = (ground: string): boolean => contrast(ground, '#FFFFFF') > contrast(ground, '#000000')
