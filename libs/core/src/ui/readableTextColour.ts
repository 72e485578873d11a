import { isZuBaseColour, isZuGlobalColour, ZuGlobalColourPalette } from '@core/brand/colours'
import type { BaseColourPalette } from '@core/brand/palettes'
import { textColourOn } from './iconColourOn'

function colourOf(className: string, palette: Partial<BaseColourPalette>): string | undefined {
  const name = className.replace(/^text-/, '')
  if (isZuBaseColour(name)) return palette[name]
  const grey = name.toUpperCase()
  if (isZuGlobalColour(grey)) return ZuGlobalColourPalette[grey]
  return { white: '#FFFFFF', black: '#000000' }[name] ?? /^\[(#\w+)\]$/.exec(name)?.[1]
}

/** Returns the text colour of these classes if it is readable on the background, else a readable one from the palette. */
export function readableTextColour(surface: string, classes = '', palette: Partial<BaseColourPalette> = {}): string {
  // not every "text-" class is a colour ("text-lg"); the last colour wins
  const own = classes.split(' ').flatMap((name) => (name.startsWith('text-') && colourOf(name, palette)) || [])
  const foregrounds = [own.at(-1), palette.textPrimary, palette.canvas]
  return textColourOn(surface, ...foregrounds.filter((foreground) => foreground !== undefined))
}
