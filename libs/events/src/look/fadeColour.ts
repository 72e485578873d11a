import { toCssRgb } from '@widgets/cssRgb'
import { isHex } from './colourText'

/** The colour at an opacity from 0 to 1. Colours in other formats than hex are returned unchanged. */
export const fadeColour = (colour: string, opacity: number): string =>
  isHex(colour.trim()) ? `rgba(${toCssRgb(colour).replaceAll(' ', ', ')}, ${opacity})` : colour
