import { profileTiles } from '../libs/venues/kit/profileTiles'

// the second colour is yellow: white would have too little contrast on it
export const zanoBrandProfileTiles = profileTiles('brand', 'primary', ['secondary', 'primary'])
