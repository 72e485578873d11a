import { useZuBrand } from '@core/brand/brand'
import { type BaseColourPalette, useZuActivePalette } from '@core/brand/palettes'
import type { BrandFonts } from '@core/brand/styleVariables'
import { textColourOn } from '@core/ui/iconColourOn'
import { buildEventColours } from '@events/look/eventColours'
import { buildEventTextStyles } from '@events/look/eventTextStyles'

/** Replaces the colours of links and secondary texts if they have too little contrast on the brand's background. */
const buildEventModuleColours = ({ textPrimary, textSecondary, link, ...roles }: BaseColourPalette) =>
  buildEventColours({
    theme: {
      colors: {
        ...roles,
        link: textColourOn(roles.canvas, link, roles.primary, textPrimary),
        primaryText: textPrimary,
        secondaryText: textColourOn(roles.canvas, textSecondary, textPrimary),
      },
    },
  })

const buildEventModuleTextStyles = ({ normal, medium, semibold, bold }: Partial<BrandFonts> = {}) =>
  buildEventTextStyles({
    overrides: {
      headline: { fontFamily: bold, fontSize: 20, fontWeight: '700', lineHeight: 28, letterSpacing: 0 },
      cardTitle: { fontFamily: bold },
      cardMeta: { fontFamily: medium },
      eyebrow: { fontFamily: bold },
      body: { fontFamily: normal },
      button: { fontFamily: semibold },
      caption: { fontFamily: medium },
    },
  })

/** The active brand's colours and text styles for the events package. */
export function useEventLook() {
  const palette = useZuActivePalette()
  const { fonts } = useZuBrand()
  return { colours: buildEventModuleColours(palette), textStyles: buildEventModuleTextStyles(fonts) }
}
