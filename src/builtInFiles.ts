import { mapFiles } from './mapFiles'

/** "dataPrefetch.json" is the seed: the store waits for it. Its file ends in ".txt", because Metro would compile a ".json" file into the code. */
export const builtInFiles = {
  DataPrepopulate: { ...mapFiles, 'dataPrefetch.json': require('../assets/map/dataPrefetch.json.txt') },
}
