import { mapFiles } from './mapFiles'

/** The store waits until the seed is read. Metro would read ".json" as code. */
export const builtInFiles = {
  DataPrepopulate: { ...mapFiles, 'dataPrefetch.json': require('../assets/map/dataPrefetch.json.txt') },
}
