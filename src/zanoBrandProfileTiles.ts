import { profileTiles } from '../libs/venues/kit/profileTiles'

const [tickets, preferences] = profileTiles('brand', 'primary', 'secondary')

// white would not be seen on the second one's yellow
export const zanoBrandProfileTiles = [tickets, { ...preferences, iconColour: 'primary', textColour: 'primary' }]
