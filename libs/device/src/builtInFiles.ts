import { Asset } from 'expo-asset'
import { Image } from 'react-native'
import { bundledFile } from './builtInTable'
import { readText } from './files'

export { setBuiltInFiles } from './builtInTable'

/** What `require('./file')` gives: a number on the phone, an address or a picture with its size in a browser. */
export type Bundled = number | string | { uri: string; width: number; height: number }

/** Whether reading one goes over the network. */
export const builtInFilesAreDownloads: boolean = false

export async function builtInText(group: string, file: string): Promise<string | null> {
  const address = await builtInAddress(group, file)
  return address && readText(address)
}

/** A file that can be read and copied, not changed. */
export async function builtInAddress(group: string, file: string): Promise<string | null> {
  const bundled = bundledFile(group, file)
  if (bundled === undefined) return null
  const { localUri } = await Asset.fromModule(bundled).downloadAsync()
  return localUri
}

/** Another one as soon as the file is another. */
export async function builtInVersion(group: string, file: string): Promise<string | null> {
  const bundled = bundledFile(group, file)
  return bundled === undefined ? null : Asset.fromModule(bundled).hash
}

export function builtInPicture(picture: Bundled): { uri: string; width: number; height: number } {
  if (typeof picture === 'object') return picture
  if (typeof picture === 'string') return { uri: picture, width: 0, height: 0 }
  const { uri, width, height } = Image.resolveAssetSource(picture)
  return { uri, width, height }
}
