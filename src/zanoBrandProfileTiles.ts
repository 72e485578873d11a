import { profileTiles } from '../libs/venues/kit/profileTiles'

// white would not be seen on the second one's yellow
export const zanoBrandProfileTiles = profileTiles('brand', 'primary', ['secondary', 'primary'])
