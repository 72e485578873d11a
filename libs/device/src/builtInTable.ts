import type { BundledFile } from './builtInFiles'

let files: Record<string, Record<string, BundledFile>> = {}

/** `groups` maps group → file name → file. Call this before the app reads any built-in file. */
export function setBuiltInFiles(groups: Record<string, Record<string, BundledFile>>): void {
  files = groups
}

export const bundledFile = (group: string, file: string): BundledFile | undefined => files[group]?.[file]
