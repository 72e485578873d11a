import type { BundledFile } from './builtInFiles'
import { bundledFile } from './builtInTable'
import { readText } from './files.web'

export { setBuiltInFiles } from './builtInTable'
export type { BundledFile }

export const builtInFilesAreDownloads: boolean = true

export async function builtInText(group: string, file: string): Promise<string | null> {
  const url = await builtInUrl(group, file)
  return url && readText(url)
}

export async function builtInUrl(group: string, file: string): Promise<string | null> {
  const bundled = bundledFile(group, file)
  return bundled === undefined ? null : new URL(builtInImage(bundled).uri, location.href).href
}

/** The URL contains a hash of the file. */
export const builtInVersion = builtInUrl

export function builtInImage(image: BundledFile): { uri: string; width: number; height: number } {
  return typeof image === 'object' ? image : { uri: String(image), width: 0, height: 0 }
}
