// They come in one file, behind a park's home.

export { MiniMap } from './MiniMap'
export { Player } from './Player'
export { PlayerModal } from './PlayerModal'
export { clearVenueMapCache, getVenueMapUri } from './venueMapCache'
export { WebcamListCmp } from './WebcamListCmp'
export { WebcamsNativeScreen } from './WebcamsNativeScreen'
