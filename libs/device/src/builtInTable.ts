import type { Bundled } from './builtInFiles'

let files: Record<string, Record<string, Bundled>> = {}

/** `groups` maps group → file name → file. The app's entry file calls this once. */
export function setBuiltInFiles(groups: Record<string, Record<string, Bundled>>): void {
  files = groups
}

export const bundledFile = (group: string, file: string): Bundled | undefined => files[group]?.[file]
