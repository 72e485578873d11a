import { mapFiles } from './mapFiles'

/** "dataPrefetch.json" is the seed, for which the store waits. Its file is called ".txt" since Metro would read ".json" as code. */
export const builtInFiles = {
  DataPrepopulate: { ...mapFiles, 'dataPrefetch.json': require('../assets/map/dataPrefetch.json.txt') },
}
