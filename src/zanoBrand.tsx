import { type Brand, defaultBrand, lazyComponent, withFallbackFonts } from '@core/index'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'
import { zanoBaseColours } from './zanoBaseColours'
import { zanoBrandTextStyles } from './zanoBrandTextStyles'
import { zanoLocales } from './zanoLocales'

const loading = (
  <View className="h-48 items-center justify-center">
    <Loader colour={zanoBaseColours.primary} />
  </View>
)

/** The brand that all of this customer's brands inherit from. It inherits from the core's. */
export const zanoBrand: Brand = {
  ...defaultBrand,
  baseColours: { default: zanoBaseColours },
  componentColours: {
    colourWhite: '#FFFFFF',
    colourPreferenceAnswerSelected: zanoBaseColours.highlight,
    colourPreferenceAnswerBorder: '#2F5CCC26',
  },
  fonts: withFallbackFonts({
    thin: 'Sora-Thin',
    extraLight: 'Sora-ExtraLight',
    light: 'Sora-Light',
    normal: 'Sora-Regular',
    medium: 'Sora-Medium',
    semibold: 'Sora-SemiBold',
    bold: 'Sora-Bold',
    extrabold: 'Sora-ExtraBold',
  }),
  brandTextStyles: zanoBrandTextStyles,
  locales: zanoLocales,
  components: {
    ...defaultBrand.components,
    AvatarSelect: lazyComponent(async () => (await import('./ZanoAvatarSelect')).ZanoAvatarSelect, loading),
  },
  overrides: { eventScreen: { hideSafeAreaHeader: true } },
}
