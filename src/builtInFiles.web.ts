import { mapFiles } from './mapFiles'

/** Without the seed: a browser would have to download it, and the store would wait for that. */
export const builtInFiles = { DataPrepopulate: mapFiles }
