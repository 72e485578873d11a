import parking from '../../../art/places/aquenza/parking.svg'
import { parkBrand } from '../kit/parkBrand'
import { storeCardTicket } from '../kit/textStyles'
import { zanoTypography } from '../kit/typography'
import hero from './assets/hero_carousel_default.webp'
import profileHero from './assets/profile_hero_default.webp'
import logo from './assets/splash-icon.webp'
import { palette } from './palette'
import * as header from './SvgHeader'
import { aquenzaVenue } from './venue'

const { h4, h5, subtitle2, body1 } = zanoTypography

export const aquenzaBuildBrandObject = parkBrand(aquenzaVenue, palette, {
  texts: { PerfectExperience: 'Slide first, dry later' },
  colours: {
    colourNav: 'primary',
    colourBackground: 'G6',
    colourHomeCardChevron: 'secondary',
    colourVenueHoursIcon: 'secondary',
  },
  textStyles: {
    HomeHeader: { homeCardHeader: `text-highlight ${h4}`, homeCardHeaderInactive: `text-highlight ${h4}` },
    Profile: { topText: `text-highlight self-center ${h4}` },
    PreferencesModal: { selectedText: `text-primary ${body1}` },
    ScreenHeader: { planTitle: `text-primary ${h4}` },
    Events: { eventsTitle: `text-highlight ${h5}` },
    VenueSelectorCard: { subtitle: `text-secondary ${subtitle2}` },
    StoreCardTicket: storeCardTicket,
  },
  foreground: 'text-primary',
  header,
  heroCarousel: { svgBottomOffset: -3, activeDotColour: palette.highlight },
  hero,
  slides: ['boats', 'carousel'],
  logo,
  logoBlock: { width: 201, height: 62, className: 'h-[94px]' },
  profileHero,
  parking,
  tiles: ['highlight', 'secondary'],
  signedOut: { benefits: palette.highlight, button: palette.highlight, lineOverButton: palette.canvas },
  activeMenuItem: 'G5',
})
