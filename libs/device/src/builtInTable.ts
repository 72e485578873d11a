import type { Bundled } from './builtInFiles'

let files: Record<string, Record<string, Bundled>> = {}

/** Group → file name → file. Called once, by the app's entry. */
export function setBuiltInFiles(groups: Record<string, Record<string, Bundled>>): void {
  files = groups
}

export const bundledFile = (group: string, file: string): Bundled | undefined => files[group]?.[file]
