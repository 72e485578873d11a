// They come in one file, behind a park's home.

export { PlayerModal } from './PlayerModal'
export { WebcamsNativeScreen } from './WebcamsNativeScreen'
