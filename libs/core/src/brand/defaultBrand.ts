import venueHero from '../../assets/venue-hero-default.webp'
import type { Brand } from './brand'
import { ZuCoreComponents } from './coreComponents'
import { defaultHomeCards } from './defaultHomeCards'
import { DefaultLocales } from './defaultLocales'
import { TabBarConfig } from './tabBarConfig'

/** The core's brand, which all others inherit from. */
export const defaultBrand: Brand = {
  baseColours: {
    default: {
      primary: '#0B263D',
      secondary: '#0B263D',
      tertiary: '#2F3D4C',
      link: '#449CCB',
      highlight: '#D55C2D',
      textPrimary: '#1A1A1A',
      textSecondary: '#474747',
      canvas: '#FFFFFF',
      error: '#851024',
    },
  },
  homeScreenFallback: defaultHomeCards,
  heroCarousel: { defaultBackgroundImage: venueHero },
  locales: DefaultLocales,
  components: ZuCoreComponents,
  tabBarConfig: TabBarConfig,
}
