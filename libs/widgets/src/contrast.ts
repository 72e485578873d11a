import { toCssRgb } from './cssRgb'

const linearChannel = (channel: number) => (channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4)

function luminance(colour: string): number {
  const [red = 0, green = 0, blue = 0] = toCssRgb(colour)
    .split(' ')
    .map((channel) => linearChannel(Number(channel) / 255))
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** The contrast ratio, from 1 to 21. */
export function contrast(one: string, other: string): number {
  const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

/**
 * The first colour with at least `minContrast` to the surface, or else white or black. `minContrast` must not exceed 4.5, which one of them
 * always reaches.
 */
export const firstReadableColour = (surface: string, minContrast: number, colours: string[]): string =>
  [...colours, '#FFFFFF', '#000000'].find((colour) => contrast(colour, surface) >= minContrast) as string
