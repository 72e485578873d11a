import { APPLINK_BASE_URL, type ColourKey } from '@core/index'

/** A ground for white letters, or with an ink of its own. */
export type TileColours = ColourKey | [surface: ColourKey, foreground: ColourKey]

function paint(colours: TileColours) {
  const [colour, foreground] = [colours].flat()
  return { colour, iconColour: foreground, textColour: foreground }
}

/** The two large buttons of the profile, in the colours given; `place` is the part of a link that says where they lead. */
export const profileTiles = (place: string, tickets: TileColours, preferences: TileColours) => [
  { title: 'MY TICKETS', iconKey: 'PASSES & VOUCHERS', ...paint(tickets), applink: `${APPLINK_BASE_URL}/${place}/tickets` },
  { title: 'PREFERENCES', ...paint(preferences), applink: `${APPLINK_BASE_URL}/${place}/me/preferences` },
]
