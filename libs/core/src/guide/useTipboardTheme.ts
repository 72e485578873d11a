import { useZuBrand } from '@core/brand/brand'
import { useZuActivePalette } from '@core/brand/palettes'
import type { BrandFonts } from '@core/brand/styleVariables'
import { buildPoiColours, DEFAULT_POI_TEXT_STYLES, type PoiTextStyles, resolvePoiTextStyles, type TipboardTheme } from '@guide'

/** The active palette, with the guide's names for the colours. */
export function useTipboardTheme(): TipboardTheme {
  const { primary, secondary, tertiary, highlight, link, canvas, textPrimary, textSecondary } = useZuActivePalette()
  return { colors: { primary, secondary, tertiary, highlight, link, canvas, primaryText: textPrimary, secondaryText: textSecondary } }
}

const fontNames: Record<string, keyof BrandFonts> = { 400: 'normal', 500: 'medium', 600: 'semibold', 700: 'bold' }

/** Returns styles that set only the font: the brand's, in the weight of the guide's default style. */
const withBrandFonts = (fonts: BrandFonts) =>
  Object.fromEntries(
    Object.entries(DEFAULT_POI_TEXT_STYLES).map(([name, { fontWeight = 400 }]) => [
      name,
      { fontFamily: fonts[fontNames[fontWeight] ?? 'normal'] },
    ]),
  ) as PoiTextStyles

export function useGuideLook() {
  const theme = useTipboardTheme()
  const { fonts } = useZuBrand()
  const textStyles = fonts && withBrandFonts(fonts)
  return { colours: buildPoiColours({ theme }), textStyles, text: resolvePoiTextStyles(textStyles) }
}
