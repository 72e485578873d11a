import { contrast, firstReadableColour } from '@widgets/contrast'
import type { PoiColours } from './PoiColours'

/**
 * Some brands' colours are lost on their own canvas. Links, such as a yellow on white, and lesser texts then take the ink of the others;
 * grey pills a step of the canvas.
 */
export function visibleOnCanvas(colours: PoiColours): PoiColours {
  const { canvas, primaryText, link, secondaryText, pillBgGray, surfaceMuted } = colours
  const readable = (foreground: string) => firstReadableColour(canvas, 4.5, [foreground, primaryText])
  return {
    ...colours,
    link: readable(link),
    secondaryText: readable(secondaryText),
    pillBgGray: contrast(pillBgGray, canvas) < 1.1 ? surfaceMuted : pillBgGray,
  }
}
