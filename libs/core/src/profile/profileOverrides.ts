import { useZuBrand } from '@core/brand/brand'
import type { ColourKey } from '@core/brand/colours'
import type { ImageResizeMode, ImageSourcePropType } from 'react-native'

export type ProfileMenuItemKind = 'editAccount' | 'carFinder' | 'birthday' | 'deleteAccount' | 'logout' | 'faq'

export type BenefitKind = 'passes' | 'offersDeals' | 'infoOutline' | 'heart' | 'ski' | 'wait'
export type Benefit = { kind: BenefitKind; textId?: string; iconColor?: string; iconWidth?: number; iconHeight?: number }

export type ProfileTile = {
  /** the text as shown; also the React key */
  title: string
  /** name of a built-in icon; defaults to the title */
  iconKey?: string
  /** URL of an image to use instead */
  icon?: string
  colour?: ColourKey
  iconColour?: ColourKey
  textColour?: ColourKey
  borderColour?: string
  borderWidth?: number
  /** the link that the tile opens, usually to a screen of the app */
  applink?: string
}

/** `clipImage` and `gradientEndY` only affect signed-in guests. */
export type ProfileHeroSettings = {
  imageSource?: ImageSourcePropType
  imageHeight?: number
  imageScale?: number
  imageTranslateX?: number
  imageTranslateY?: number
  clipImage?: boolean
  imageResizeMode?: ImageResizeMode
  /** the gradient over the image is opaque from half of this fraction of its height: 1 means from the middle on */
  gradientEndY?: number
}

export type LoggedInSettings = {
  hero?: ProfileHeroSettings
  tiles?: { visible?: boolean; verticalSpacing?: number }
  /** "faq" is ignored here */
  menuItems?: ProfileMenuItemKind[]
}

export type LoggedOutSettings = {
  layout?: 'default' | 'stackedLogo'
  hero?: ProfileHeroSettings
  benefits?: Benefit[]
  menuItems?: ProfileMenuItemKind[]
  /** ignored if `menuItems` is set */
  showFaq?: boolean
  menuItem?: { borderColor?: string; iconColor?: string }
  loginButton?: { visible?: boolean; borderTopColor?: string; buttonBackgroundColor?: string }
}

/** A brand's settings for the profile, in `overrides.profile`. */
export type ProfileOverrides = {
  /** two to six: with any other number, none are shown */
  profileTiles?: ProfileTile[]
  /** used if `hero.imageSource` is not set */
  profileHeroDefault?: ImageSourcePropType
  loggedIn?: LoggedInSettings
  loggedOut?: LoggedOutSettings
}

export const useProfileOverrides = () => (useZuBrand().overrides?.profile ?? {}) as ProfileOverrides
