import { mapFiles } from './mapFiles'

/** In a browser such files are downloads, and the store does not wait for one: there is no seed. */
export const builtInFiles = { DataPrepopulate: mapFiles }
