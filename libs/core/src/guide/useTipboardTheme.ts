import { useZuBrand } from '@core/brand/brand'
import { useZuActivePalette } from '@core/brand/palettes'
import type { BrandFonts } from '@core/brand/styleVariables'
import { mapValues } from '@core/state/store/mapValues'
import { buildPoiColours, DEFAULT_POI_TEXT_STYLES, type PoiTextStyles, resolvePoiTextStyles, type TipboardTheme } from '@guide'

/** The active palette, with the guide's names for the colours. */
export function useTipboardTheme(): TipboardTheme {
  const { primary, secondary, tertiary, highlight, link, canvas, textPrimary, textSecondary } = useZuActivePalette()
  return { colors: { primary, secondary, tertiary, highlight, link, canvas, primaryText: textPrimary, secondaryText: textSecondary } }
}

const fontNames: Record<string, keyof BrandFonts> = { 400: 'normal', 500: 'medium', 600: 'semibold', 700: 'bold' }

/** Returns styles that set only the font: the brand's, in the weight of the guide's default style. */
const withBrandFonts = (fonts: BrandFonts): PoiTextStyles =>
  mapValues(DEFAULT_POI_TEXT_STYLES, ({ fontWeight = 400 }) => ({ fontFamily: fonts[fontNames[fontWeight] ?? 'normal'] }))

export function useGuideLook() {
  const theme = useTipboardTheme()
  const { fonts } = useZuBrand()
  const textStyles = fonts && withBrandFonts(fonts)
  return { colours: buildPoiColours({ theme }), textStyles, text: resolvePoiTextStyles(textStyles) }
}
