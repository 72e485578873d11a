// They come in one file, behind a park's home.
import { Image } from 'expo-image'
import { Platform } from 'react-native'

export { MiniMap } from './MiniMap'
export { Player } from './Player'
export { PlayerModal } from './PlayerModal'
export { clearVenueMapCache, getVenueMapUri } from './venueMapCache'
export { WebcamListCmp } from './WebcamListCmp'
export { WebcamsNativeScreen } from './WebcamsNativeScreen'

// Each camera has a new picture every minute, and an iPhone keeps all of the last week. Android stops at as many bytes by itself.
if (Platform.OS === 'ios') Image.configureCache({ maxDiskSize: 250 * 1024 * 1024 })
