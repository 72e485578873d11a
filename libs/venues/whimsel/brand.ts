import { ZuCoreComponents } from '@core/index'
import parking from '../../../art/places/whimsel/parking.svg'
import { eventBrand } from '../kit/eventBrand'
import { recoloured } from '../kit/recoloured'
import hero from './assets/hero_carousel_default.webp'
import profileHero from './assets/profile_hero_default.webp'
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
    FastTrackHomeCard: recoloured(FastTrackHomeCard, {
      cardBackground: 'tertiary',
      accentBackground: 'primary',
      accentForeground: 'tertiary',
      titleText: 'primary',
      descriptionText: 'textPrimary',
    }),
    FastTrackLogo: recoloured(FastTrackLogo, { monogram: 'tertiary' }),
  },
})
