import { buildBrand } from '@core/brand/buildBrand'
import { defaultBrand } from '@core/brand/defaultBrand'
import { body1, body2, button, h5 } from '@core/brand/typeScale'
import { brandRegistry } from '../../src/brandRegistry'

const customer = buildBrand({
  inheritFrom: [defaultBrand, brandRegistry.baseBrand],
  componentColours: { colourButtonPrimary: '#F0B429' },
  brandTextStyles: {
    PrimaryButton: {
      primaryButtonActive: `${body1} text-white font-bold`,
      primaryButtonInactive: `${body1} text-textSecondary font-bold`,
    },
    DialogToast: {
      title: `text-textPrimary ${h5}`,
      message: `text-textSecondary ${body2}`,
      confirm: `text-canvas ${button}`,
      cancel: `text-textPrimary ${button}`,
    },
  },
})

/** By day and by night: a light canvas with dark texts, and the other way round. */
export const brands = {
  day: customer,
  night: buildBrand({
    inheritFrom: [customer],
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
      DialogToast: { cancel: `text-link ${button}` },
    },
  }),
}
