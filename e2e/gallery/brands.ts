import { buildBrand } from '@core/brand/buildBrand'
import { zanoTypography } from '../../libs/venues/kit/typography'
import { brandRegistry } from '../../src/brandRegistry'

/** By night a dark canvas turns the texts light. */
const night = buildBrand({
  inheritFrom: [brandRegistry.baseBrand],
  componentColours: { colourButtonPrimary: '#FF7C3F', colourWhite: '#041944', colourDialogCancelBorder: '#FF4D83' },
  baseColours: {
    default: {
      primary: '#FF7C3F',
      secondary: '#00275E',
      tertiary: '#00367F',
      link: '#FF4D83',
      highlight: '#FF7C3F',
      textPrimary: '#FFFFFF',
      textSecondary: '#9DA3BE',
      canvas: '#041944',
      error: '#E1193A',
    },
  },
  brandTextStyles: {
    PrimaryButton: { primaryButtonActive: 'text-base text-canvas font-bold', primaryButtonInactive: 'text-base text-tertiary font-bold' },
    DialogToast: { cancel: `text-link ${zanoTypography.button}` },
  },
})

/** The brand that an address of the gallery names. */
export const brandNamed = (name: string) => (name === 'night' ? night : brandRegistry.resolveBrand(name))
