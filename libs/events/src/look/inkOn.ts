import { firstReadableOn } from '@widgets/contrast'

/** The first of these colours that can be made out on a fill. A brand's own pair, which comes first, may be a little weak. */
export const inkOn = (ground: string, ...colours: string[]): string => firstReadableOn(ground, 3, colours)
