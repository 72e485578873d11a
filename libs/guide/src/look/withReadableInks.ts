import { firstOn } from '@widgets/contrast'
import type { PoiColours } from './PoiColours'

/** Links and lesser texts are written on the canvas, links in its colour on theirs too. Some brands' are lost there, such as a yellow on white. */
export function withReadableInks(colours: PoiColours): PoiColours {
  const { canvas, primaryText, link, secondaryText } = colours
  const readable = (ink: string) => firstOn(canvas, 4.5, [ink, primaryText])
  return { ...colours, link: readable(link), secondaryText: readable(secondaryText) }
}
