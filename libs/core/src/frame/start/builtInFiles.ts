import type { BundledFile } from '@device/builtInFiles'

/** Group → file name → result of `require('./file')`. */
export type BuiltInFiles = Record<string, Record<string, BundledFile>>

/** The files that are bundled with the core. The customer's app adds its own groups. */
export const coreFiles: BuiltInFiles = {
  // Libraries for the app's own web pages, copied from their packages as ".txt": Metro would treat a ".js" file as code of the app.
  Players: {
    'hls.js': require('../../../assets/players/hls.js.txt'),
    'leaflet.js': require('../../../assets/players/leaflet.js.txt'),
    'leaflet.css': require('../../../assets/players/leaflet.css.txt'),
  },
}
