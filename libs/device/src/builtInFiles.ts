import { Asset } from 'expo-asset'
import { Image } from 'react-native'
import { bundledFile } from './builtInTable'
import { readText } from './files'

export { setBuiltInFiles } from './builtInTable'

/** The value of `require('./file')`: a number on phones; a URL, or an image with its size, in browsers. */
export type BundledFile = number | string | { uri: string; width: number; height: number }

/** Whether the app has to download built-in files (those that ship with it), as in browsers. */
export const builtInFilesAreDownloads: boolean = false

export async function builtInText(group: string, file: string): Promise<string | null> {
  const url = await builtInUrl(group, file)
  return url && readText(url)
}

/** Returns the file's URL. The file is read-only. */
export async function builtInUrl(group: string, file: string): Promise<string | null> {
  const bundled = bundledFile(group, file)
  if (bundled === undefined) return null
  const { localUri } = await Asset.fromModule(bundled).downloadAsync()
  return localUri
}

/** Changes whenever the file changes. */
export async function builtInVersion(group: string, file: string): Promise<string | null> {
  const bundled = bundledFile(group, file)
  return bundled === undefined ? null : Asset.fromModule(bundled).hash
}

/** In browsers the size may be unknown: then `width` and `height` are 0. */
export function builtInImage(image: BundledFile): { uri: string; width: number; height: number } {
  if (typeof image === 'object') return image
  if (typeof image === 'string') return { uri: image, width: 0, height: 0 }
  const { uri, width, height } = Image.resolveAssetSource(image)
  return { uri, width, height }
}
