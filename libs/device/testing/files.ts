import { downloadError } from '../src/downloadError'
import { fileUrl, plainPath, withExtension } from '../src/fileUrl'
import { asBytes, phone } from './phone'
import { uuid } from './random'

export { fileUrl, plainPath }

export const cacheFolder = () => `file:///app-${phone.folderVersion}/cache/`
export const documentFolder = () => `file:///app-${phone.folderVersion}/documents/`

export const isCurrentUrl = (file: string) => file.startsWith(`file:///app-${phone.folderVersion}/`)

export async function listFiles(folder: string): Promise<string[]> {
  const inside = plainPath(folder).replace(/\/?$/, '/')
  const files = [...phone.disk.keys()].filter((path) => path.startsWith(inside) && !path.slice(inside.length).includes('/'))
  return files.map(fileUrl)
}

export const fileExists = async (file: string): Promise<boolean> => phone.disk.has(plainPath(file))

export const readText = async (file: string): Promise<string> => new TextDecoder().decode(await readBytes(file))

export async function readBytes(file: string): Promise<Uint8Array> {
  const bytes = phone.disk.get(plainPath(file))
  if (!bytes) throw new Error(`No file ${file}`)
  return bytes
}

export async function writeFile(file: string, content: string | Uint8Array): Promise<void> {
  phone.disk.set(plainPath(file), asBytes(content))
}

export async function copyFile(from: string, to: string): Promise<void> {
  await writeFile(to, await readBytes(from))
}

export async function moveFile(from: string, to: string): Promise<void> {
  const [source, target] = [plainPath(from), plainPath(to)]
  const inside = [...phone.disk.keys()].filter((path) => path.startsWith(`${source}/`))
  for (const path of inside.length ? inside : [source]) await copyFile(fileUrl(path), fileUrl(target + path.slice(source.length)))
  await removeFile(from)
}

export async function removeFile(fileOrFolder: string): Promise<void> {
  const removed = plainPath(fileOrFolder).replace(/\/$/, '')
  for (const path of [...phone.disk.keys()]) if (path === removed || path.startsWith(`${removed}/`)) phone.disk.delete(path)
}

export async function download(url: string, extension?: string): Promise<{ file: string; headers: Record<string, string> }> {
  const reply = phone.network.connected === false ? null : phone.served.get(url)
  if (!reply) throw new Error(`Cannot reach ${url}`)
  if (reply.status < 200 || reply.status > 299) throw downloadError(reply.status)
  const file = cacheFolder() + withExtension(uuid(), extension)
  await writeFile(file, reply.bytes)
  const headers = Object.entries(reply.headers).map(([name, value]) => [name.toLowerCase(), value])
  return { file, headers: Object.fromEntries(headers) }
}

export async function formFile(file: string, name: string, type: string): Promise<Blob> {
  return new File([(await readBytes(file)) as BlobPart], name, { type })
}
