import { FastTrackLogo } from '@core/index'
import parking from '../../../art/places/marivel/parking.svg'
import { parkBrand } from '../kit/parkBrand'
import { zanoTypography } from '../kit/typography'
import { withColours } from '../kit/withColours'
import hero from './assets/hero_carousel_default.webp'
import profileHero from './assets/profile_hero_default.webp'
import logo from './assets/splash-icon.webp'
import { palette } from './palette'
import * as header from './SvgHeader'
import { marivelVenue } from './venue'

const { h4, subtitle2 } = zanoTypography

export const marivelBuildBrandObject = parkBrand(marivelVenue, palette, {
  texts: {
    PerfectExperience: 'Balloons, bay, big sky',
    FastTrackDescription: 'Skip the lines with Rize Zurir and One Shot access.',
  },
  textStyles: {
    FastTrackCard: { main: `text-canvas ${h4}` },
    VenueSelectorCard: { subtitle: `text-canvas ${subtitle2}` },
  },
  header,
  hero,
  slides: ['boats', 'swings'],
  logo,
  logoBlock: { width: 205, height: 92, className: 'pb-4' },
  profileHero,
  parking,
  tiles: ['highlight', 'primary'],
  signedOut: { benefits: palette.highlight, button: palette.highlight },
  activeMenuItem: 'G5',
  components: { FastTrackLogo: withColours(FastTrackLogo, { monogram: '#FFFFFF' }) },
})
