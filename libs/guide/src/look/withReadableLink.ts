import { firstOn } from '@widgets/contrast'
import type { PoiColours } from './PoiColours'

/** Links are written on the canvas, and in its colour on theirs. Some brands have a yellow one, which is lost on white either way. */
export const withReadableLink = (colours: PoiColours): PoiColours => ({
  ...colours,
  link: firstOn(colours.canvas, 4.5, [colours.link, colours.primaryText]),
})
