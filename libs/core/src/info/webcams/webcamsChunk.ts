// The webcam components in one chunk, which browsers load after the home screen.
import { Image } from 'expo-image'
import { Platform } from 'react-native'

export { MiniMap } from './MiniMap'
export { Player } from './Player'
export { PlayerModal } from './PlayerModal'
export { clearVenueMapCache, getVenueMapUri } from './venueMapCache'
export { WebcamListCmp } from './WebcamListCmp'
export { WebcamsNativeScreen } from './WebcamsNativeScreen'

// Each webcam has a new image every minute, and iOS caches all images of the last week. Android has this limit by default.
if (Platform.OS === 'ios') Image.configureCache({ maxDiskSize: 250 * 1024 * 1024 })
