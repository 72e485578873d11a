import { iconColourOn, isDarkGround, textColourOn } from '@core/ui/iconColourOn'
import { processColor } from 'react-native'

/** Venues also name their colours: "white". */
function hexOf(colour: string): string {
  const channels = processColor(colour)
  return typeof channels === 'number' ? `#${(channels & 0xffffff).toString(16).padStart(6, '0')}` : colour
}

export const textOn = (ground: string, ...inks: string[]) => textColourOn(hexOf(ground), ...inks.map(hexOf))
export const signOn = (ground: string, ...inks: string[]) => iconColourOn(hexOf(ground), ...inks.map(hexOf))
export const isDark = (ground: string) => isDarkGround(hexOf(ground))
