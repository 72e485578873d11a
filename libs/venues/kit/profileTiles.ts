import { APPLINK_BASE_URL, type ColourKey } from '@core/index'

/** A background colour for white text, or a background and a text colour. */
export type TileColours = ColourKey | [surface: ColourKey, foreground: ColourKey]

function tileColours(colours: TileColours) {
  const [colour, foreground] = [colours].flat()
  return { colour, iconColour: foreground, textColour: foreground }
}

/** The two large buttons on the profile. `linkPath` is the start of their links' path, such as "venue/ZANO_CR". */
export const profileTiles = (linkPath: string, tickets: TileColours, preferences: TileColours) => [
  { title: 'MY TICKETS', iconKey: 'PASSES & VOUCHERS', ...tileColours(tickets), applink: `${APPLINK_BASE_URL}/${linkPath}/tickets` },
  { title: 'PREFERENCES', ...tileColours(preferences), applink: `${APPLINK_BASE_URL}/${linkPath}/me/preferences` },
]
