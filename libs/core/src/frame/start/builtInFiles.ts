import type { Bundled } from '@device/builtInFiles'

/** Group → file name → what `require('./file')` gives. */
export type BuiltInFiles = Record<string, Record<string, Bundled>>

/** The files that the core brings along. The customer's app adds its own groups. */
export const coreFiles: BuiltInFiles = {}
