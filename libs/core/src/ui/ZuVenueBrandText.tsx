import { useZuBrand } from '@core/brand/brand'
import { createZuBaseColourVars } from '@core/brand/styleVariables'
import { useZuVenueBrand, useZuVenueBrandPalette } from '@core/brand/venueBrand'
import { ZuText, type ZuTextProps } from './ZuText'

/** Text in the style of the given venue instead of the active one. */
export function ZuVenueBrandText({ venueId, style, ...text }: ZuTextProps & { venueId?: string }) {
  const brand = useZuVenueBrand(venueId)
  const active = useZuBrand()
  const palette = useZuVenueBrandPalette(venueId)
  return (
    <ZuText
      {...text}
      brandTextStyles={brand?.brandTextStyles ?? active.brandTextStyles}
      palette={palette}
      style={[createZuBaseColourVars(palette), style]}
    />
  )
}
