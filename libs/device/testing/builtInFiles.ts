import type { BundledFile } from '../src/builtInFiles'
import { fileUrl } from '../src/fileUrl'
import { readText } from './files'
import { phone } from './phone'

export type { BundledFile }

/** Does nothing: tests add built-in files with `phone.builtIn`. */
export function setBuiltInFiles(_groups: Record<string, Record<string, BundledFile>>): void {}

export const builtInFilesAreDownloads: boolean = false

export async function builtInText(group: string, file: string): Promise<string | null> {
  const url = await builtInUrl(group, file)
  return url && readText(url)
}

export async function builtInUrl(group: string, file: string): Promise<string | null> {
  const path = `/package/${group}/${file}`
  return phone.disk.has(path) ? fileUrl(path) : null
}

/** In tests, the content of a file is also its version. */
export const builtInVersion = builtInText

export function builtInImage(image: BundledFile): { uri: string; width: number; height: number } {
  return typeof image === 'object' ? image : { uri: `picture:${image}`, width: 0, height: 0 }
}
