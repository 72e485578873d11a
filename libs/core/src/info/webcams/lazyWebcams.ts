import { lazyComponents } from '@core/brand/lazyComponent'

/** The home screen opens a camera, and the stacks show the list of all. */
export const lazyWebcams = lazyComponents(() => import('./webcamsChunk'))

export const getVenueMapUri = async (url: string) => (await lazyWebcams.load()).getVenueMapUri(url)
export const clearVenueMapCache = async () => (await lazyWebcams.load()).clearVenueMapCache()
