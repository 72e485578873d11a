import { toCssRgb } from '@widgets/cssRgb'
import { vars } from 'nativewind'
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import { useZuBrand } from './brand'
import { type BaseColourPalette, baseRoles, useZuActivePalette } from './palettes'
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

export const createZuBaseColourVars = (palette: Partial<BaseColourPalette> = {}) =>
  vars(Object.fromEntries(baseRoles.map((role) => [`--color-zu-base-${role}`, toCssRgb(palette[role])])))

export const createZuFontVars = (fonts: BrandFonts) =>
  vars(Object.fromEntries(weights.map((weight) => [`--font-zu-${weight.toLowerCase()}`, fonts[weight]])))

/** Placeholders for brands without fonts. No font has these names, so texts use the default font. */
const namesOfWeights = Object.fromEntries(weights.map((weight) => [weight, weight.toLowerCase()])) as BrandFonts

/** The root view. Sets the style variables for the active palette and the brand's fonts, which classes use. */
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
