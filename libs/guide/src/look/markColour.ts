import { firstReadableColour } from '@widgets/contrast'
import type { PoiColours } from './PoiColours'

/** For marks without text that show a selection. The secondary colour of some brands is not visible on their dark background. */
export const markColour = ({ canvas, secondary, primary }: PoiColours) => firstReadableColour(canvas, 1.5, [secondary, primary])
