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
import { recoloured } from './recoloured'
import { signedOutProfile } from './signedOutProfile'
import { tabBar } from './tabBar'
import { textStyles } from './textStyles'
import type { BrandDefinition } from './venuePackage'

type Size = { width: number; height: number }

/** What a park has of its own. What it shares with the others stands in the files that this one puts together. */
export type Park = {
  texts: BrandInput['locales']
  colours?: Parameters<typeof namedColours>[1]
  textStyles: Parameters<typeof textStyles>[0]
  /** the class that colours titles and rows */
  foreground?: string

  header: { SvgHeader: ComponentType<SvgHeaderProps>; svgHeaderHeight: number; VIEW_BOX_WIDTH: number }
  /** how the strip lies, and which dot is lit */
  heroCarousel?: { svgBottomOffset?: number; activeDotColour?: string }
  hero: ImageSourcePropType
  /** The pictures after the park's film, until someone configures the home screen. Without this list there is no film either. */
  slides?: string[]
  /** which film that is, if not "hero" */
  film?: string

  logo: ImageSourcePropType
  /** under the header strip; without one the strip brings the logo along */
  logoBlock?: Size & { className?: string; colour?: string }
  /** over the foot of the profile's picture */
  profileLogo?: Size

  profileHero: ImageSourcePropType
  /** on which the car stands where there is no satellite picture */
  parking: ImageSourcePropType
  tiles: [tickets: TileColours, preferences: TileColours]
  signedOut: Parameters<typeof signedOutProfile>[0]

  /** the ground of the menu entry that the guest is in */
  activeMenuItem: ColourKey
  components?: BrandInput['components']
}

export function parkBrand(venue: VenueDescriptor, palette: BaseColourPalette, park: Park): BrandDefinition {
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
    homeScreenFallback: homeCards(venue.brandId, park.slides, park.film),
    heroCarousel: { SvgHeader, svgHeaderHeight, viewBoxWidth: VIEW_BOX_WIDTH, defaultBackgroundImage: park.hero, ...park.heroCarousel },
    components: {
      HomeScreenLogo: logoBlock && withZuComponentOverrides(LogoBlock, { colour: palette.primary, ...logoBlock, logo }),
      HomeScreenLogoGradient: withZuComponentOverrides(HomeScreenLogoGradient, { ...profileLogo, logo }),
      OverflowMenuItem: recoloured(OverflowMenuItem, {
        activeBackground: park.activeMenuItem,
        inactiveBackground: 'tertiary',
        activeIcon: 'primary',
      }),
      EmptyPlan: recoloured(EmptyPlan, { emptyStateIcon: 'canvas' }),
      ...park.components,
    },
  }
}
