import { vars } from 'nativewind'
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import { useZuBrand } from './brand'
import { type BaseColourPalette, useZuActivePalette, ZuBaseColoursPaletteDefault } from './palettes'
import { useZuTheme } from './theme'

/** Font family names by weight. */
export type BrandFonts = {
  thin: string
  extraLight: string
  light: string
  normal: string
  medium: string
  semibold: string
  bold: string
  extrabold: string
}

const weights: (keyof BrandFonts)[] = ['thin', 'extraLight', 'light', 'normal', 'medium', 'semibold', 'bold', 'extrabold']
const roles = Object.keys(ZuBaseColoursPaletteDefault) as (keyof BaseColourPalette)[]

/** Each way to write a colour, and how its three channels read. */
const notations: { form: RegExp; read: (channel: string) => string | number }[] = [
  { form: /^(\d+(?:\.\d+)?)\s+(\d+(?:\.\d+)?)\s+(\d+(?:\.\d+)?)$/, read: (channel) => channel },
  { form: /^rgba?\(\s*(\d{1,3})\s*,\s*(\d{1,3})\s*,\s*(\d{1,3})\s*(?:,\s*(?:0|0?\.\d+|1|1\.0)\s*)?\)$/i, read: Number },
  { form: /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i, read: (channel) => Number.parseInt(channel, 16) },
  { form: /^#?([\da-f])([\da-f])([\da-f])$/i, read: (channel) => Number.parseInt(channel + channel, 16) },
]

/** The three channels as a style variable holds them ("30 110 153"); black for what is no readable colour. */
export function toCssRgb(colour: unknown): string {
  if (typeof colour !== 'string') return '0 0 0'
  const text = colour.trim()
  for (const { form, read } of notations) {
    const channels = form.exec(text)?.slice(1)
    if (channels) return channels.map((channel) => read(channel)).join(' ')
  }
  return '0 0 0'
}

export const createZuBaseColourVars = (palette: Partial<BaseColourPalette> = {}) =>
  vars(Object.fromEntries(roles.map((role) => [`--color-zu-base-${role}`, toCssRgb(palette[role])])))

export const createZuFontVars = (fonts: BrandFonts) =>
  vars(Object.fromEntries(weights.map((weight) => [`--font-zu-${weight.toLowerCase()}`, fonts[weight]])))

const namesOfWeights = Object.fromEntries(weights.map((weight) => [weight, weight.toLowerCase()])) as BrandFonts

/** The root view: classes below it find the active palette and the brand's fonts in its variables. */
export function ZuTailwindThemeProvider({ children }: PropsWithChildren) {
  const palette = useZuActivePalette()
  const { fonts = namesOfWeights } = useZuBrand()
  const { theme } = useZuTheme()
  const variables = [createZuBaseColourVars(palette), createZuFontVars(fonts), { flex: 1 }]
  return (
    <View className={theme === 'dark' ? 'dark' : undefined} style={variables}>
      {children}
    </View>
  )
}
