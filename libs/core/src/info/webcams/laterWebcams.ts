import { lateComponents } from '@core/brand/lateComponent'

/** The home screen opens a camera, and the stacks show the list of all. */
export const laterWebcams = lateComponents(() => import('./webcamParts'))
