import {
  AllVenuesRow,
  buildBrand,
  HomeScreenLogoGradient,
  NotificationFab,
  ProfileFab,
  StoreCartFab,
  withZuComponentOverrides,
} from '@core/index'
import parking from '../art/places/cindora/parking.svg'
import logo from '../assets/app/zano.webp'
import avatar from '../libs/core/assets/onboarding/onboarding_avatar.webp'
import final from '../libs/core/assets/onboarding/onboarding_final.webp'
import name from '../libs/core/assets/onboarding/onboarding_name.webp'
import permissions from '../libs/core/assets/onboarding/onboarding_permissions.webp'
import preferences from '../libs/core/assets/onboarding/onboarding_preferences.webp'
import { profileHero } from '../libs/venues/cindora/images'
import { LogoBlock } from '../libs/venues/kit/LogoBlock'
import { namedColours } from '../libs/venues/kit/namedColours'
import { signedOutProfile } from '../libs/venues/kit/signedOutProfile'
import { withColours } from '../libs/venues/kit/withColours'
import { brandHomeCards } from './brandHomeCards'
import { inheritFrom, mapScreen, signedIn, signedOut } from './buildZanoVenueBrand'
import { SvgHeader, svgHeaderHeight, VIEW_BOX_WIDTH } from './SvgHeader'
import { zanoBaseColours } from './zanoBaseColours'
import { zanoBrandProfileTiles } from './zanoBrandProfileTiles'

const { primary, link, highlight, canvas } = zanoBaseColours

/** Used at the brand level, and for venues without a brand of their own. */
export const baseBrand = buildBrand({
  inheritFrom,
  colours: namedColours(zanoBaseColours, {
    colourBackground: 'primary',
    // the customer's yellow has too little contrast on white
    colourHomeCardChevron: 'primary',
    colourVenueHoursIcon: 'primary',
  }),
  homeScreenFallback: brandHomeCards,
  heroCarousel: {
    SvgHeader,
    svgHeaderHeight,
    viewBoxWidth: VIEW_BOX_WIDTH,
    svgBottomOffset: -25,
  },
  overrides: {
    mapScreen,
    carFinder: { drawing: parking },
    onboardingOverrides: { imagePaths: { name, avatar, permissions, preferences, final } },
    profile: {
      loggedIn: signedIn,
      loggedOut: { ...signedOutProfile({ benefits: link, button: highlight, lineOverButton: canvas }), ...signedOut },
      profileTiles: zanoBrandProfileTiles,
      profileHeroDefault: profileHero,
    },
  },
  components: {
    HomeScreenLogo: withZuComponentOverrides(LogoBlock, { logo, width: 198, height: 154, colour: primary }),
    HomeScreenLogoGradient: withZuComponentOverrides(HomeScreenLogoGradient, {
      logo,
      width: 200,
      height: 120,
      solidFrom: 0.2,
    }),
    // after scrolling, these buttons are on a light background
    NotificationFab: withColours(NotificationFab, { iconScrolled: 'primary' }),
    ProfileFab: withColours(ProfileFab, { iconScrolled: 'primary' }),
    StoreCartFab: withColours(StoreCartFab, { iconScrolled: 'primary' }),
    AllVenuesRow: withColours(AllVenuesRow, { allVenuesAccent: 'highlight' }),
  },
})
