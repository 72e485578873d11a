import { lateComponents } from '@core/brand/lateComponent'

/** The home screen opens a camera, and the stacks show the list of all. */
export const laterWebcams = lateComponents(() => import('./webcamParts'))

export const getVenueMapUri = async (url: string) => (await laterWebcams.load()).getVenueMapUri(url)
export const clearVenueMapCache = async () => (await laterWebcams.load()).clearVenueMapCache()
