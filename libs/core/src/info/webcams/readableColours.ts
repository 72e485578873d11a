import { iconColourOn, isDarkSurface, textColourOn } from '@core/ui/iconColourOn'
import { processColor } from 'react-native'

/** Converts colour names such as "white", which venues also use. */
function hexOf(colour: string): string {
  const channels = processColor(colour)
  return typeof channels === 'number' ? `#${(channels & 0xffffff).toString(16).padStart(6, '0')}` : colour
}

export const textOn = (surface: string, ...foregrounds: string[]) => textColourOn(hexOf(surface), ...foregrounds.map(hexOf))
export const iconOn = (surface: string, ...foregrounds: string[]) => iconColourOn(hexOf(surface), ...foregrounds.map(hexOf))
export const isDark = (surface: string) => isDarkSurface(hexOf(surface))
