import { useZuBrand } from '@core/brand/brand'
import { createZuBaseColourVars } from '@core/brand/styleVariables'
import { useZuVenueBrand, useZuVenueBrandPalette } from '@core/brand/venueBrand'
import { ZuText, type ZuTextProps } from './ZuText'

/** A text in the clothes of one venue, whichever the guest is in. */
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
