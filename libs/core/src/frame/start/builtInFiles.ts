import type { Bundled } from '@device/builtInFiles'

/** Group → file name → what `require('./file')` gives. */
export type BuiltInFiles = Record<string, Record<string, Bundled>>

/** The files that the core brings along. The customer's app adds its own groups. */
export const coreFiles: BuiltInFiles = {
  // libraries that run in web pages of ours. Metro would take a ".js" for code, so these are copies from their packages
  Players: {
    'hls.js': require('../../../assets/players/hls.js.txt'),
    'leaflet.js': require('../../../assets/players/leaflet.js.txt'),
    'leaflet.css': require('../../../assets/players/leaflet.css.txt'),
  },
}
