import { useZuBrand } from '@core/brand/brand'
import type { ColourKey } from '@core/brand/colours'
import type { ImageResizeMode, ImageSourcePropType } from 'react-native'

export type ProfileMenuItemKind = 'editAccount' | 'carFinder' | 'birthday' | 'deleteAccount' | 'logout' | 'faq'

export type BenefitKind = 'passes' | 'offersDeals' | 'infoOutline' | 'heart' | 'ski' | 'wait'
export type Benefit = { kind: BenefitKind; textId?: string; iconColor?: string; iconWidth?: number; iconHeight?: number }

export type ProfileTile = {
  /** as it is written; also its name in the list */
  title: string
  /** of a built-in icon, if the title names none */
  iconKey?: string
  /** address of a picture in place of that */
  icon?: string
  colour?: ColourKey
  iconColour?: ColourKey
  textColour?: ColourKey
  borderColour?: string
  borderWidth?: number
  applink?: string
}

export type ProfileHeroSettings = {
  imageSource?: ImageSourcePropType
  imageHeight?: number
  imageScale?: number
  imageTranslateX?: number
  imageTranslateY?: number
  clipImage?: boolean
  imageResizeMode?: ImageResizeMode
  /** how far down its fade reaches, as a part of the room for it; the picture shows in the first half */
  gradientEndY?: number
}

export type LoggedInSettings = {
  hero?: ProfileHeroSettings
  tiles?: { visible?: boolean; verticalSpacing?: number }
  menuItems?: ProfileMenuItemKind[]
}

export type LoggedOutSettings = {
  layout?: 'default' | 'stackedLogo'
  hero?: ProfileHeroSettings
  benefits?: Benefit[]
  menuItems?: ProfileMenuItemKind[]
  /** counts where no menu is listed */
  showFaq?: boolean
  menuItem?: { borderColor?: string; iconColor?: string }
  loginButton?: { visible?: boolean; borderTopColor?: string; buttonBackgroundColor?: string }
}

/** What a brand says of the profile, under `overrides.profile`. */
export type ProfileOverrides = {
  profileTiles?: ProfileTile[]
  /** for a profile without a picture of its own */
  profileHeroDefault?: ImageSourcePropType
  loggedIn?: LoggedInSettings
  loggedOut?: LoggedOutSettings
}

export const useProfileOverrides = () => (useZuBrand().overrides?.profile ?? {}) as ProfileOverrides
