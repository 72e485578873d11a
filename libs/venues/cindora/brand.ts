import { EmptyPlan, PlanItemBrowser, PromoBannerScreenHeader, withZuComponentOverrides } from '@core/index'
import parking from '../../../art/places/cindora/parking.svg'
import { parkBrand } from '../kit/parkBrand'
import { storeCardTicket } from '../kit/textStyles'
import { zanoTypography } from '../kit/typography'
import { withColours } from '../kit/withColours'
import logo from './assets/splash-icon.webp'
import { hero, profileHero } from './images'
import { palette } from './palette'
import * as header from './SvgHeader'
import { cindoraVenue } from './venue'

const { h3, h4, subtitle1 } = zanoTypography

export const cindoraBuildBrandObject = parkBrand(cindoraVenue, palette, {
  texts: { PerfectExperience: 'Stay until the lamps come on' },
  colours: {
    colourBlack: '#000000',
    colourHomeBackground: 'canvas',
    colourMenuItemIcon: 'link',
    colourMessageExpiresTag: 'link',
    colourPreferenceBorder: '#D8D8D8',
    colourStatusText: '#1A1A1A',
    colourButtonPrimary: 'highlight',
    colourBackChevron: 'highlight',
    colourNavChevron: 'secondary',
    colourHomeCardChevron: 'secondary',
    colourVenueHoursIcon: 'secondary',
    colourPlusButton: 'secondary',
    colourPlusIcon: 'primary',
    colourPlanDefaultLabel: 'textPrimary',
  },
  textStyles: {
    HomeHeader: { homeCardHeaderInactive: `text-primary ${h4}` },
    VenueHoursDark: { labelText: `text-canvas ${subtitle1}`, errorText: `text-error ${subtitle1}` },
    Profile: { menuText: `text-primary ${subtitle1}`, topText: `text-highlight text-center ${h3}` },
    ScreenHeader: {
      messageTitle: `text-highlight ml-2 ${h4}`,
      eventsTitle: `text-textPrimary text-center align-middle pt-1 px-1 ${h4}`,
      fastTrackTitle: `text-canvas ${h4}`,
    },
    StoreCardTicket: storeCardTicket,
  },
  foreground: 'text-primary',
  header,
  heroCarousel: { svgBottomOffset: -3, activeDotColour: palette.highlight },
  hero,
  slides: ['gate', 'stage', 'carousel'],
  video: 'hero-summer',
  logo,
  profileHero,
  parking,
  tiles: ['highlight', 'primary'],
  signedOut: { benefits: palette.link, button: palette.highlight, lineOverButton: palette.canvas },
  activeMenuItem: 'link',
  components: {
    PromoBannerScreenHeader: withZuComponentOverrides(PromoBannerScreenHeader, { logo }),
    EmptyPlan: withColours(EmptyPlan, { startBrowseButtonTextColour: 'textPrimary' }),
    PlanItemBrowser: withColours(PlanItemBrowser, { allCategoriesLabelColour: 'textPrimary' }),
  },
})
