import { firstOn } from '@widgets/contrast'

/** The first of these colours in which a text can be read on its ground. */
export const inkOn = (ground: string, ...colours: string[]): string => firstOn(ground, 4.5, colours)
