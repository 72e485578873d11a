import parking from '../../../art/places/korrabin/parking.svg'
import { parkBrand } from '../kit/parkBrand'
import { zanoTypography } from '../kit/typography'
import hero from './assets/hero_carousel_default.webp'
import profileHero from './assets/profile-hero-default.webp'
import logo from './assets/splash-icon.webp'
import { palette } from './palette'
import * as header from './SvgHeader'
import { korrabinVenue } from './venue'

const { h3, subtitle2 } = zanoTypography

export const korrabinBuildBrandObject = parkBrand(korrabinVenue, palette, {
  texts: { PerfectExperience: 'Lantern boats, sea air and a long dusk by the harbour' },
  colours: {
    colourBlack: '#000000',
    colourNavChevron: 'secondary',
    colourHomeCardChevron: 'secondary',
    colourVenueHoursIcon: 'secondary',
    colourPlusButton: 'secondary',
    colourPlusIcon: 'canvas',
    colourPlanDefaultLabel: 'textPrimary',
    colourPlanAddColour: 'textPrimary',
  },
  textStyles: {
    Profile: { topText: `text-highlight text-center ${h3}` },
    VenueSelectorCard: { subtitle: `text-highlight ${subtitle2}` },
  },
  header,
  hero,
  slides: [],
  logo,
  logoBlock: { width: 250, height: 98, className: 'h-[120px] pb-5' },
  profileLogo: { width: 210, height: 82 },
  profileHero,
  parking,
  tiles: ['highlight', 'primary'],
  signedOut: { benefits: palette.highlight, icons: palette.secondary, button: palette.highlight },
  activeMenuItem: 'highlight',
})
