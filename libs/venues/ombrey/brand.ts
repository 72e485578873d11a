import parking from '../../../art/places/ombrey/parking.svg'
import { parkBrand } from '../kit/parkBrand'
import { zanoTypography } from '../kit/typography'
import hero from './assets/hero_carousel_default.webp'
import profileHero from './assets/profile_hero_default.webp'
import logo from './assets/splash-icon.webp'
import { palette } from './palette'
import * as header from './SvgHeader'
import { ombreyVenue } from './venue'

const { h3, h4, h5, subtitle1 } = zanoTypography

export const ombreyBuildBrandObject = parkBrand(ombreyVenue, palette, {
  texts: { PerfectExperience: 'High up among old trees' },
  colours: { colourLoginChevron: 'link' },
  // `text-link` instead of `text-highlight`: yellow text would be unreadable on the cream background
  textStyles: {
    BackButton: { text: `text-link ${h5}` },
    Login: { title: `text-link ${h4}`, button: `text-link font-medium ${h5}` },
    Profile: { topText: `text-link self-center ${h3}` },
    VenueHoursScreen: { dateInactive: `text-link ${subtitle1}` },
  },
  header,
  hero,
  slides: ['coaster', 'lanterns', 'tent'],
  logo,
  logoBlock: { width: 205, height: 92, className: 'pb-1' },
  profileLogo: { width: 150, height: 75 },
  profileHero,
  parking,
  tiles: ['primary', 'secondary'],
  signedOut: { benefits: palette.highlight, button: palette.highlight },
  activeMenuItem: 'G5',
})
