import { toCssRgb } from '@widgets/cssRgb'
import { isHex } from './colourText'

/** The colour at an opacity from 0 to 1. What is not written in hex digits stays as it is. */
export const fadeColour = (colour: string, opacity: number): string =>
  isHex(colour.trim()) ? `rgba(${toCssRgb(colour).replaceAll(' ', ', ')}, ${opacity})` : colour
