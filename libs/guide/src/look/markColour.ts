import { firstReadableColour } from '@widgets/contrast'
import type { PoiColours } from './PoiColours'

/** For a sign without words that something is chosen. By night the second colour of some brands is lost on the canvas. */
export const markColour = ({ canvas, secondary, primary }: PoiColours) => firstReadableColour(canvas, 1.5, [secondary, primary])
