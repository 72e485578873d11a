import { lazyComponents } from '@core/brand/lazyComponent'

/** Lazy webcam components, for the home screen and the stacks. */
export const lazyWebcams = lazyComponents(() => import('./webcamsChunk'))

export const getVenueMapUri = async (url: string) => (await lazyWebcams.load()).getVenueMapUri(url)
export const clearVenueMapCache = async () => (await lazyWebcams.load()).clearVenueMapCache()
