import { toCssRgb } from '@core/brand/cssRgb'

const linear = (channel: number) => (channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4)

function luminance(colour: string): number {
  const [red = 0, green = 0, blue = 0] = toCssRgb(colour)
    .split(' ')
    .map((channel) => linear(Number(channel) / 255))
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

function contrast(one: string, other: string): number {
  const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

const firstOn = (ground: string, least: number, colours: string[]) =>
  [...colours, '#FFFFFF', '#000000'].find((colour) => contrast(colour, ground) >= least) as string

/** The first of these colours in which an icon can be made out on its ground; white or black where none will do. */
export const iconColourOn = (ground: string, ...colours: string[]): string => firstOn(ground, 3, colours)

/** The first of these colours in which a text can be read there. */
export const textColourOn = (ground: string, ...colours: string[]): string => firstOn(ground, 4.5, colours)

/** Whether texts on it have to be light. */
export const isDarkGround = (ground: string): boolean => contrast(ground, '#FFFFFF') > contrast(ground, '#000000')
