import type { Bundled } from './builtInFiles'
import { readText } from './files.web'

export type { Bundled }

let files: Record<string, Record<string, Bundled>> = {}

export function setBuiltInFiles(groups: Record<string, Record<string, Bundled>>): void {
  files = groups
}

export async function builtInText(group: string, file: string): Promise<string | null> {
  const address = await builtInAddress(group, file)
  return address && readText(address)
}

export async function builtInAddress(group: string, file: string): Promise<string | null> {
  const bundled = files[group]?.[file]
  return bundled === undefined ? null : new URL(builtInPicture(bundled).uri, location.href).href
}

export function builtInPicture(picture: Bundled): { uri: string; width: number; height: number } {
  return typeof picture === 'object' ? picture : { uri: String(picture), width: 0, height: 0 }
}
