import { buildBrand, createBrandRegistry, defaultBrand } from '@core/index'

export const brandRegistry = createBrandRegistry({
  brands: {},
  baseBrand: buildBrand({
    inheritFrom: [defaultBrand],
    fonts: {
      thin: 'Sora-Thin',
      extraLight: 'Sora-ExtraLight',
      light: 'Sora-Light',
      normal: 'Sora-Regular',
      medium: 'Sora-Medium',
      semibold: 'Sora-SemiBold',
      bold: 'Sora-Bold',
      extrabold: 'Sora-ExtraBold',
    },
    baseColours: {
      default: {
        primary: '#001722',
        secondary: '#FFC202',
        tertiary: '#001722',
        link: '#F0B429',
        highlight: '#FFD280',
        textPrimary: '#000000',
        textSecondary: '#45505D',
        canvas: '#FFFFFF',
        error: '#E50000',
      },
    },
  }),
})
