import { profileTiles } from '../libs/venues/kit/profileTiles'

// the second tile is yellow: white text would have too little contrast on it
export const zanoBrandProfileTiles = profileTiles('brand', 'primary', ['secondary', 'primary'])
