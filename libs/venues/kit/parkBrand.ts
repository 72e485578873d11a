import {
  type BaseColourPalette,
  type BrandInput,
  type ColourKey,
  EmptyPlan,
  HomeScreenLogoGradient,
  OverflowMenuItem,
  type VenueDescriptor,
  withZuComponentOverrides,
} from '@core/index'
import type { ComponentType } from 'react'
import type { ImageSourcePropType } from 'react-native'
import type { SvgHeaderProps } from './headerStrip'
import { homeCards } from './homeCards'
import { LogoBlock } from './LogoBlock'
import { namedColours } from './namedColours'
import { profileTiles, type TileColours } from './profileTiles'
import { signedOutProfile } from './signedOutProfile'
import { tabBar } from './tabBar'
import { textStyles } from './textStyles'
import type { BrandDefinition } from './venuePackage'
import { withColours } from './withColours'

type Size = { width: number; height: number }

/** The settings of a single park. What all parks share is in the files that `parkBrand` combines. */
export type ParkSettings = {
  texts: BrandInput['locales']
  colours?: Parameters<typeof namedColours>[1]
  textStyles: Parameters<typeof textStyles>[0]
  /** class for the text colour of titles and rows */
  foreground?: string

  header: { SvgHeader: ComponentType<SvgHeaderProps>; svgHeaderHeight: number; VIEW_BOX_WIDTH: number }
  /** `bottom` style of the strip, and colour of the active pagination dot */
  heroCarousel?: { svgBottomOffset?: number; activeDotColour?: string }
  /** shown on a slide whose image is missing, still loading or has failed */
  hero: ImageSourcePropType
  /**
   * The slides after the park's video, such as "gate" for "hero-gate.webp". The app shows the video and these while the CMS has no slides
   * for the venue. Without this list, it then shows neither.
   */
  slides?: string[]
  /** name of that video; defaults to "hero" */
  video?: string

  logo: ImageSourcePropType
  /** the logo below the header strip, and its background as a colour value, not a role's name; omitted if the strip contains the logo */
  logoBlock?: Size & { className?: string; colour?: string }
  /** size of the logo over the bottom of the image on the signed-out profile */
  profileLogo?: Size

  profileHero: ImageSourcePropType
  /** background of the car finder where there is no satellite map */
  parking: ImageSourcePropType
  tiles: [tickets: TileColours, preferences: TileColours]
  signedOut: Parameters<typeof signedOutProfile>[0]

  /** background colour of the active menu entry */
  activeMenuItem: ColourKey
  components?: BrandInput['components']
}

export function parkBrand(venue: VenueDescriptor, palette: BaseColourPalette, park: ParkSettings): BrandDefinition {
  const { SvgHeader, svgHeaderHeight, VIEW_BOX_WIDTH } = park.header
  const { logo, logoBlock, profileLogo = { width: 200, height: 100 } } = park
  return {
    locales: park.texts,
    baseColours: { default: palette },
    colours: namedColours(palette, park.colours),
    brandTextStyles: textStyles(park.textStyles, park.foreground),
    overrides: {
      carFinder: { drawing: park.parking },
      profile: {
        profileTiles: profileTiles(`venue/${venue.venueId}`, ...park.tiles),
        loggedOut: signedOutProfile(park.signedOut),
        profileHeroDefault: park.profileHero,
      },
    },
    tabBarConfig: tabBar(venue),
    defaultFloatingTabBar: true,
    homeScreenFallback: homeCards(venue.brandId, park.slides, park.video),
    heroCarousel: { SvgHeader, svgHeaderHeight, viewBoxWidth: VIEW_BOX_WIDTH, defaultBackgroundImage: park.hero, ...park.heroCarousel },
    components: {
      HomeScreenLogo: logoBlock && withZuComponentOverrides(LogoBlock, { colour: palette.primary, ...logoBlock, logo }),
      HomeScreenLogoGradient: withZuComponentOverrides(HomeScreenLogoGradient, { ...profileLogo, logo }),
      OverflowMenuItem: withColours(OverflowMenuItem, {
        activeBackground: park.activeMenuItem,
        inactiveBackground: 'tertiary',
        activeIcon: 'primary',
      }),
      EmptyPlan: withColours(EmptyPlan, { emptyStateIcon: 'canvas' }),
      ...park.components,
    },
  }
}
