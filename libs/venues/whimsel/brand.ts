import { HomeScreenLogoGradient, withZuComponentOverrides, ZuCoreComponents } from '@core/index'
import parking from '../../../art/places/whimsel/parking.svg'
import { eventBrand } from '../kit/eventBrand'
import { withColours } from '../kit/withColours'
import hero from './assets/hero_carousel_default.webp'
import profileHero from './assets/profile_hero_default.webp'
import profileLogo from './assets/profile_logo.webp'
import logo from './assets/splash-icon.webp'
import { header } from './header'
import { palette } from './palette'
import { whimselVenue } from './venue'

const { FastTrackHomeCard, FastTrackLogo } = ZuCoreComponents

export const whimselBuildBrandObject = eventBrand(whimselVenue, palette, {
  texts: { PerfectExperience: 'Stay up with us' },
  header,
  hero,
  logo,
  logoHeight: 92,
  profileHero,
  parking,
  preferencesTile: 'link',
  surfaces: { inputLine: 'textSecondary', planCard: 'tertiary' },
  components: {
    // this logo is transparent: the other one's background would be visible over the image
    HomeScreenLogoGradient: withZuComponentOverrides(HomeScreenLogoGradient, { logo: profileLogo }),
    FastTrackHomeCard: withColours(FastTrackHomeCard, {
      cardBackground: 'tertiary',
      accentBackground: 'primary',
      accentForeground: 'tertiary',
      titleText: 'primary',
      descriptionText: 'textPrimary',
    }),
    FastTrackLogo: withColours(FastTrackLogo, { monogram: 'tertiary' }),
  },
})
