import { APPLINK_BASE_URL, type ColourKey } from '@core/index'

/** The two large buttons of the profile, in the colours given; `place` is the part of a link that says where they lead. */
export const profileTiles = (place: string, tickets: ColourKey, preferences: ColourKey) => [
  { title: 'MY TICKETS', iconKey: 'PASSES & VOUCHERS', colour: tickets, applink: `${APPLINK_BASE_URL}/${place}/tickets` },
  { title: 'PREFERENCES', colour: preferences, applink: `${APPLINK_BASE_URL}/${place}/me/preferences` },
]
