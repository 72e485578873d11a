import { contrast, firstReadableColour } from '@widgets/contrast'
import type { PoiColours } from './PoiColours'

/**
 * Replaces colours that are hard to see on the brand's own background. Links, such as yellow ones on white, and secondary texts then have
 * the colour of primary texts. Grey pills have the colour of muted surfaces.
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
